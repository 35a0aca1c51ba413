using System.Numerics;

namespace Engine.Contacts;

public sealed class SphereCollider : Collider
{
    public Vector3 Centre
    {
        get;
        set
        {
            field = value;
            SizeChanged();
        }
    }

    public float Radius
    {
        get;
        set
        {
            field = value;
            SizeChanged();
        }
    } = 0.5f;

    private protected override Volume Measure(in Matrix4x4 place) => Volume.Sphere(Centre, Radius, place);
}
