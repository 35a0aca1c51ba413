namespace Shaftwell.Scene;

/// <summary>What tells the levels of the dumper apart.</summary>
/// <param name="Size">Of the body; the bed keeps its height, so that the ore fits into each.</param>
/// <param name="Body">Its colour.</param>
/// <param name="Trim">The colour of its ribs and fittings.</param>
/// <param name="Wheels">They grow from level to level.</param>
/// <param name="HasThirdAxle">For heavy loads.</param>
/// <param name="Boards">How high the sides of the bed are, from its foot.</param>
/// <param name="Exhausts">None, one, or one on each side.</param>
internal sealed record DumperLook(
    float Size,
    Ink Body,
    Ink Trim,
    AxleLook Wheels,
    bool HasThirdAxle,
    float Boards,
    int Exhausts)
{
    /// <summary>Where the axles are along the vehicle.</summary>
    public float[] Axles =>
        HasThirdAxle ? [1.55f * Size, -0.3f * Size, -1.75f * Size] : [1.5f * Size, -1.35f * Size];

    public static DumperLook Of(Palette palette, int level) => level switch
    {
        0 => new(0.84f, palette.Bright, palette.Bright, Tyres(0.66f), false, 0.95f, 0),
        1 => new(0.91f, palette.Cool, palette.Cool, Tyres(0.78f), false, 1, 1),
        2 => new(0.97f, palette.Warm, palette.Warm, Tyres(0.78f), true, 1.05f, 1),
        3 => new(1.03f, palette.Noble, palette.Bright, Tyres(0.84f), true, 1.1f, 2),
        _ => new(1.07f, Paint.White, Paint.Gold, Tyres(0.88f) with { Hub = Paint.Gold }, true, 1.1f, 0),
    };

    private static AxleLook Tyres(float radius) => new(radius, radius * 0.86f, 1.7f + (radius * 0.95f), 0xFBE8C8);
}
