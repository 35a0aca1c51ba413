namespace Wicker.Tools;

public static class GeometryHelper
{
    public static float GetCircleLength(float radius) => radius * MathF.Tau;

    /// <summary>The diagonal of a rectangle.</summary>
    public static float GetQuadDiameter(float width, float height) => MathF.Sqrt(width * width + height * height);
}
