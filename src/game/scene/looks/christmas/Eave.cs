namespace Shaftwell.Scene;

/// <summary>A piece of the edge where a roof ends.</summary>
internal readonly record struct Eave(Vector3 From, Vector3 To, Vector3 Outwards)
{
    public float Length => (To - From).Length();
}
