using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What a pit is made of, from the first turn of the bench to the last layer that is dug away.</summary>
public sealed record QuarryLook(Palette Palette, Ink[] Walls, Ink[] Benches, Colour[] Layers)
{
    public static readonly QuarryLook Gold = new(
        Palette.Gold,
        [Earth(0xBE7A58), Earth(0xD08E5E), Earth(0xB56E56)],
        [Earth(0xDCAA7E), Earth(0xD59E74), Earth(0xCB9068)],
        [
            0xDEA777, 0xC68759, 0xD0935F, 0xBE7E55, 0xCB8658, 0xB76F4F,
            0xBF7450, 0xAA5F49, 0xAF5F49, 0x984D44, 0x9B4B43, 0x843E42,
        ]);

    public static readonly QuarryLook Diamond = new(
        Palette.Diamond,
        [Earth(0x8A88B6), Earth(0xA3A0CA), Earth(0x7C7AAC)],
        [Earth(0xCDC8E0), Earth(0xBDB8D6), Earth(0xB0ABCE)],
        [
            0xC9C6E2, 0xB1AFD6, 0xBCB9DC, 0xA09FCB, 0xABA9D2, 0x9192C0,
            0x9A9AC6, 0x8084B5, 0x888BBB, 0x6C76A8, 0x737CAD, 0x56659C,
        ]);

    /// <summary>What nobody digs.</summary>
    public Ink Bedrock => Layers[^1].Shade(0.84f);

    private static Ink Earth(int rgb) => new(rgb, Surface.Earth);
}
