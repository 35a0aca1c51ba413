using Engine.Picture;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>Dust and riches that fly up around whatever appears or becomes better.</summary>
internal sealed class Flourish : SceneObject
{
    /// <summary>For a small feast, which has nothing else.</summary>
    private const int DustClouds = 9;

    private const int Pieces = 8;
    private const float Radius = 5;

    private readonly Particles dust;
    private readonly Particles riches;

    /// <param name="palette">Gives the dust the colour of the land, and says what is dug there.</param>
    public Flourish(Palette palette)
        : base("Flourish")
    {
        dust = Clouds.FootDust(palette, Radius);
        riches = Clouds.Riches(palette);
        Add(dust);
        Add(riches);
    }

    public void Burst(Feast feast = Feast.Huge)
    {
        dust.Burst((int)(DustClouds * feast.Times()));

        if (feast > Feast.Small)
        {
            riches.Burst((int)(Pieces * feast.Times()));
        }
    }
}
