using Engine;

namespace Render.World;

/// <summary>Decides how many triangles may be drawn into tiles in a frame: the more is missing, the more.</summary>
internal sealed class TileBudget
{
    private const int Usual = 7000;
    private const int Sharpening = 2 * Usual;
    private const int Large = 50000;

    /// <summary>What is left of the large one on a slow machine.</summary>
    private const int LeastLarge = 25000;

    /// <summary>Seconds that a frame may take then: whatever moves in front of the world should not stutter.</summary>
    private const float Pace = 1 / 30f;

    /// <summary>Each frame costs something of its own, so fewer are quicker.</summary>
    private const int Opening = 100000;

    private float large = Large;

    public Budget For(Missing missing) => new(missing switch
    {
        Missing.Nothing => Usual,
        Missing.Sharpness => Sharpening,
        Missing.Parts => ChooseLarge(),
        Missing.Everything => Opening,
    });

    /// <summary>As much as the last frame had time for.</summary>
    private float ChooseLarge()
    {
        var fitting = large * Pace / MathF.Max(Host.Current.Clock.UnscaledDelta, Pace / 2);
        return large = Math.Clamp(fitting, LeastLarge, Large);
    }
}
