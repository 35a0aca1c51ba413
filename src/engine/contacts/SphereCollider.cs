using System.Numerics;

namespace Engine.Contacts;

public sealed class SphereCollider : Collider
{
    private Vector3 centre;
    private float radius = 0.5f;

    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            SizeChanged();
        }
    }

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            SizeChanged();
        }
    }

    private protected override Volume Measure(in Matrix4x4 place) => Volume.Sphere(centre, radius, place);
}
