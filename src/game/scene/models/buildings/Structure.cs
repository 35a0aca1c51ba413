using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Something that stands still. All of it that never moves is one mesh.</summary>
public abstract class Structure : SceneObject
{
    private protected Structure(string name, Mesh mesh)
        : base(name) =>
        Add(new Model { Mesh = mesh, IsStanding = true });
}
