namespace Engine;

/// <summary>Turning by this angle again and again spreads things evenly around a middle, however many there are.</summary>
public static class GoldenAngle
{
    public const float Radians = 2.4f;

    /// <param name="number">Of the thing, from 0.</param>
    public static (float Sin, float Cos) SinCos(float number) => MathF.SinCos(number * Radians);
}
