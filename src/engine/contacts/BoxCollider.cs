using System.Numerics;

namespace Engine.Contacts;

public sealed class BoxCollider : Collider
{
    public Vector3 Centre { get; init; }

    public Vector3 Size { get; init; } = Vector3.One;

    private protected override Volume Measure(in Matrix4x4 place) => Volume.Box(Centre, Size, place);
}
