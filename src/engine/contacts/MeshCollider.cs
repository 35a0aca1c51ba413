using System.Numerics;
using Engine.Picture;

namespace Engine.Contacts;

/// <summary>Is hit by rays exactly where its mesh is; in contacts the box around the mesh counts.</summary>
public sealed class MeshCollider : Collider
{
    public required Mesh Mesh { get; init; }

    public override float? Cast(Ray ray)
    {
        if (base.Cast(ray) == null || !Matrix4x4.Invert(SceneObject.WorldMatrix, out var toMesh))
        {
            return null;
        }

        // The direction keeps its scaled length, so that distances stay those of the world.
        var origin = Vector3.Transform(ray.Origin, toMesh);
        var direction = Vector3.TransformNormal(ray.Direction, toMesh);
        var nearest = float.PositiveInfinity;

        for (var i = 0; i < Mesh.Indices.Length; i += 3)
        {
            nearest = Math.Min(nearest, CastAtTriangle(origin, direction, i));
        }

        return float.IsPositiveInfinity(nearest) ? null : nearest;
    }

    private protected override Volume Measure(in Matrix4x4 place) =>
        Volume.Box((Mesh.Low + Mesh.High) / 2, Vector3.Max(Mesh.High - Mesh.Low, new Vector3(0.001f)), place);

    private float CastAtTriangle(Vector3 origin, Vector3 direction, int firstIndex)
    {
        var corner = CornerAt(firstIndex);
        var first = CornerAt(firstIndex + 1) - corner;
        var second = CornerAt(firstIndex + 2) - corner;
        var across = Vector3.Cross(direction, second);
        var area = Vector3.Dot(first, across);

        // Only faces that look towards the ray are hit.
        if (area < 1e-9f)
        {
            return float.PositiveInfinity;
        }

        var offset = origin - corner;
        var shareOfFirst = Vector3.Dot(offset, across) / area;
        var turned = Vector3.Cross(offset, first);
        var shareOfSecond = Vector3.Dot(direction, turned) / area;
        var distance = Vector3.Dot(second, turned) / area;
        var isInside = shareOfFirst >= 0 && shareOfSecond >= 0 && shareOfFirst + shareOfSecond <= 1;
        return isInside && distance >= 0 ? distance : float.PositiveInfinity;
    }

    private Vector3 CornerAt(int index) => Mesh.Vertices[Mesh.Indices[index]].Position;
}
