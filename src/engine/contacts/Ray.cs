using System.Numerics;

namespace Engine.Contacts;

/// <summary>A half line through the world.</summary>
/// <param name="Origin">Where it begins.</param>
/// <param name="Direction">Where it leads, of length 1.</param>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;
}
