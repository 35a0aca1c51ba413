using System.Numerics;
using Engine.Picture;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>A piece of a model that moves on its own, together with everything attached to it.</summary>
public class Part : SceneObject
{
    public Part(string name, Mesh mesh, Vector3 position = default)
        : base(name)
    {
        Position = position;
        Add(new Model { Mesh = mesh });
    }
}
