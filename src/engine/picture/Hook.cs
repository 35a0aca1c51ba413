using System.Numerics;

namespace Engine.Picture;

/// <summary>A place on a mesh where an ornament can be hung up: a door, the roof of a cab.</summary>
/// <param name="Kind">What fits there.</param>
/// <param name="Place">Seen from the mesh; as large as the ornament should be.</param>
public sealed record Hook(string Kind, Matrix4x4 Place);
