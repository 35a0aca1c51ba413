using Engine.Picture;

namespace Shaftwell.Ui;

/// <summary>How large a thing must be for a finger on any screen. That is told in centimetres, not in units.</summary>
public sealed record HitSizeAdaptSettings
{
    private const float InToCm = 2.54f;

    /// <summary>Whether what is smaller can be hit beside its picture.</summary>
    public bool Enabled { get; init; }

    public float MinSizeInCm { get; init; } = 0.7f;

    /// <summary>For screens that know less of themselves.</summary>
    public float FallbackDPIMobile { get; init; } = 160;

    public float GetCurrentDPI() => MathF.Max(Host.Current.Screen.Dpi, FallbackDPIMobile);

    public float GetPixelsPerCm() => GetCurrentDPI() / InToCm;

    public float GetScreenWidthIn() => Host.Current.Screen.Width / GetCurrentDPI();

    public float GetScreenWidthCm() => GetScreenWidthIn() * InToCm;

    /// <summary>Units of the canvas.</summary>
    public float GetUnitsPerCm() => GetPixelsPerCm() / Host.Current.Canvas.Scale;

    /// <summary>Units of the world, as a camera shows it just now.</summary>
    public float GetUnitsPerCm(Camera camera) =>
        GetPixelsPerCm() * camera.Size * camera.Aspect * 2 / Host.Current.Screen.Width;

    /// <summary>What is missing on each side of something that is so many units large.</summary>
    public float GetExpansion(float units, float unitsPerCm) =>
        Enabled ? MathF.Max(0, GetSizeUnits(MinSizeInCm, unitsPerCm) - units) / 2 : 0;

    public static float GetSizeCm(float units, float unitsPerCm) => units / unitsPerCm;

    public static float GetSizeUnits(float centimetres, float unitsPerCm) => centimetres * unitsPerCm;
}
