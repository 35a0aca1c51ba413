using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Dust and gold that fly up around whatever appears or becomes larger.</summary>
internal sealed class Flourish : SceneObject
{
    private const int DustClouds = 26;
    private const int Chips = 24;
    private const float HouseRadius = 5;

    private readonly Particles chips = Clouds.GoldenChips();

    /// <param name="palette">Gives the dust the colour of the land.</param>
    public Flourish(Palette palette)
        : base("Flourish")
    {
        Dust = Clouds.FootDust(palette, HouseRadius);
        Add(Dust);
        Add(chips);
    }

    public Particles Dust { get; }

    public void Burst()
    {
        Dust.Burst(DustClouds);
        chips.Burst(Chips);
    }
}
