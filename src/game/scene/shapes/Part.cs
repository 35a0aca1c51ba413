using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A model, or a piece of one that moves on its own, together with everything attached to it.</summary>
public class Part : SceneObject
{
    /// <param name="name">Finds it in the model.</param>
    /// <param name="mesh">What it looks like.</param>
    /// <param name="position">Its joint.</param>
    /// <param name="castsShadow">Not worth it for small things whose shadow falls into that of others.</param>
    /// <param name="isStanding">Whether it hardly ever moves.</param>
    public Part(string name, Mesh mesh, Vector3 position = default, bool castsShadow = true, bool isStanding = false)
        : base(name)
    {
        Position = position;
        Add(new Model { Mesh = mesh, CastsShadow = castsShadow, IsStanding = isStanding });
    }
}
