using Engine.Picture;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>Something that stands still. All of it that never moves is one mesh.</summary>
public abstract class Building : SceneObject
{
    private protected Building(string name, Mesh mesh)
        : base(name) =>
        Add(new Model { Mesh = mesh, IsStanding = true });
}
