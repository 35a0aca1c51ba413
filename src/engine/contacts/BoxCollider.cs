using System.Numerics;

namespace Engine.Contacts;

public sealed class BoxCollider : Collider
{
    private Vector3 centre;
    private Vector3 size = Vector3.One;

    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            SizeChanged();
        }
    }

    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            SizeChanged();
        }
    }

    private protected override Volume Measure(in Matrix4x4 place) => Volume.Box(centre, size, place);
}
