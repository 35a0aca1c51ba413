using Engine.Picture;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>Dust and gold that fly up around whatever appears or becomes better.</summary>
internal sealed class Flourish : SceneObject
{
    /// <summary>For a small feast, which has no gold.</summary>
    private const int DustClouds = 9;

    private const int Chips = 8;
    private const float Radius = 5;

    private readonly Particles dust;
    private readonly Particles chips = Clouds.GoldenChips();

    /// <param name="palette">Gives the dust the colour of the land.</param>
    public Flourish(Palette palette)
        : base("Flourish")
    {
        dust = Clouds.FootDust(palette, Radius);
        Add(dust);
        Add(chips);
    }

    public void Burst(Feast feast = Feast.Huge)
    {
        dust.Burst((int)(DustClouds * feast.Times()));

        if (feast > Feast.Small)
        {
            chips.Burst((int)(Chips * feast.Times()));
        }
    }
}
