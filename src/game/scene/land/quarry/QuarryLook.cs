using Engine.Meshes;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What the wall of a pit is made of, from the first turn of the bench to the floor.</summary>
internal sealed record QuarryLook(Palette Palette, Ink[] Walls, Ink[] Benches, Ink Floor)
{
    private static readonly QuarryLook Gold = new(
        Palette.Gold,
        [Earth(0xBE7A58), Earth(0xD08E5E), Earth(0xB56E56)],
        [Earth(0xDCAA7E), Earth(0xD59E74), Earth(0xCB9068)],
        Earth(0xDEA777));

    private static readonly QuarryLook Diamond = new(
        Palette.Diamond,
        [Earth(0x8A88B6), Earth(0xA3A0CA), Earth(0x7C7AAC)],
        [Earth(0xCDC8E0), Earth(0xBDB8D6), Earth(0xB0ABCE)],
        Earth(0xC9C6E2));

    public static QuarryLook Of(Quarry quarry) => quarry == Quarry.Diamond ? Diamond : Gold;

    private static Ink Earth(int rgb) => new(rgb, Surface.Earth);
}
