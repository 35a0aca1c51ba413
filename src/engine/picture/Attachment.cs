using System.Numerics;
using Engine.Scene;

namespace Engine.Picture;

/// <summary>Something that belongs to a mesh but moves on its own: the flag on a roof, the smoke over a chimney.</summary>
/// <param name="Place">Where it is, seen from the mesh.</param>
/// <param name="Create">Makes one.</param>
public sealed record Attachment(Matrix4x4 Place, Func<SceneObject> Create);
