using System.Numerics;
using Engine.Picture;

namespace Engine.Contacts;

/// <summary>Is hit by rays exactly where its mesh is; in contacts the box around the mesh counts.</summary>
public sealed class MeshCollider : Collider
{
    public required Mesh Mesh { get; init; }

    public override float? Cast(Ray ray) => base.Cast(ray) == null ? null : Mesh.Cast(ray, SceneObject.WorldMatrix);

    private protected override Volume Measure(in Matrix4x4 place) => Mesh.BoxAt(place);
}
