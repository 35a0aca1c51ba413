using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>Something that a building has gathered around itself.</summary>
/// <param name="draw">One of the pieces of its kind.</param>
/// <param name="palette">The production line.</param>
public sealed class Belonging(Action<MeshBuilder, Palette> draw, Palette palette)
    : Structure("Gathered", SharedMesh.Of(static (mesh, look) => look.draw(mesh, look.palette), (draw, palette)));
