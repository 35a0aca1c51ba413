using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What a pit is made of, from the first turn of the bench to the last layer that is dug away.</summary>
public sealed partial record QuarryLook(Palette Palette, Ink[] Walls, Ink[] Benches, Colour[] Layers)
{
    /// <summary>What nobody digs.</summary>
    public Ink Bedrock => Layers[^1].Shade(0.84f);

    private static Ink Earth(int rgb) => new(rgb, Surface.Earth);
}
