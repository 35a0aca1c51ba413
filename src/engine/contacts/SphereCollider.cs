using System.Numerics;

namespace Engine.Contacts;

/// <summary>Lies around the place of its object.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius
    {
        get;
        set
        {
            field = value;
            SizeChanged();
        }
    } = 0.5f;

    private protected override Volume Measure(in Matrix4x4 place) => Volume.Sphere(Radius, place);
}
