using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>What tells the levels of the lorry apart.</summary>
/// <param name="Body">Its colour.</param>
/// <param name="Trim">The colour of its bumper and fittings.</param>
/// <param name="Wheels">They grow from level to level.</param>
/// <param name="Axles">Where they are along the vehicle.</param>
/// <param name="CabHeight">From the hood to the roof.</param>
/// <param name="Boards">How high the sides of the bed are.</param>
/// <param name="Exhausts">None, one, or one on each side.</param>
/// <param name="HasSpoiler">Whether it wears one on its roof.</param>
internal sealed record LorryLook(
    Ink Body,
    Ink Trim,
    AxleLook Wheels,
    float[] Axles,
    float CabHeight,
    float Boards,
    int Exhausts,
    bool HasSpoiler = false)
{
    private static readonly float[] Two = [1.95f, -1.7f];
    private static readonly float[] Three = [1.95f, -1.1f, -2.2f];

    public static LorryLook Of(Palette palette, int level) => level switch
    {
        0 => new(palette.Red, Paint.White, Tyres(0.52f), Two, 1, 0.3f, 0),
        1 => new(palette.Sky, Paint.White, Tyres(0.54f), Three, 1.05f, 0.38f, 0),
        2 => new(palette.Cool, Paint.White, Tyres(0.56f), Three, 1.1f, 0.46f, 1),
        3 => new(palette.Noble, palette.Bright, Tyres(0.58f), Three, 1.15f, 0.54f, 2, true),
        _ => new(Paint.White, Paint.Gold, Tyres(0.6f) with { Hub = Paint.Gold }, Three, 1.2f, 0.6f, 2, true),
    };

    private static AxleLook Tyres(float radius) => new(radius, 0.52f, 2.1f, Paint.White);
}
