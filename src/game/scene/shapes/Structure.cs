using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Something that stands still. All of it that never moves is one mesh.</summary>
/// <param name="name">Finds it in the scene.</param>
/// <param name="mesh">What it looks like.</param>
public abstract class Structure(string name, Mesh mesh) : Part(name, mesh, isStanding: true);
