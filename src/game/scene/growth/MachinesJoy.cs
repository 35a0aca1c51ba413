using System.Numerics;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Views;

namespace Shaftwell.Scene;

/// <summary>Lets a machine, on the same object, answer what the player buys for it.</summary>
/// <param name="palette">Gives its dust the colour of the land.</param>
/// <param name="units">What makes it better.</param>
internal sealed class MachinesJoy(Palette palette, params UpgradeTypes[] units) : Component, IImproved
{
    private const int DustClouds = 12;
    private const float Largest = 1.3f;
    private const double SwellSeconds = 0.14;

    /// <summary>How much faster it works at first for joy, and how long that takes to wear off.</summary>
    private const float Zeal = 4;

    private const double ZealSeconds = 2.5;

    private static readonly Vector3 OverRoof = new(0, 8, 0);

    private readonly Particles dust = Clouds.BuildingDust(palette);
    private Vector3 size;

    /// <summary>
    /// What it does for joy. Most may be driving, so they swell in place of a hop, and whatever moves on them hurries.
    /// </summary>
    public Action? Leap { get; init; }

    public Vector3 Top => SceneObject.WorldPosition + OverRoof;

    public bool IsImprovedBy(UnitModel unit) => units.Contains(unit.Type);

    public void Rejoice(Feast feast)
    {
        if (Leap != null)
        {
            Leap();
        }
        else
        {
            Swell(1 + ((Largest - 1) * feast.Force()));
        }

        dust.Burst((int)(DustClouds * feast.Times()));
    }

    protected override void Wake()
    {
        size = SceneObject.Scale;
        SceneObject.Add(dust);
    }

    private void Swell(float largest)
    {
        SceneObject.AnimateScale(size * largest).From(size).Over(SwellSeconds).With(Ease.OutQuad).BackAndForth(2);

        foreach (var wheel in SceneObject.GetAllBelow<ConstantGObjectRotator>())
        {
            wheel.Animate("haste", () => wheel.Haste, haste => wheel.Haste = haste, 1)
                .From(Zeal).Over(ZealSeconds).With(Ease.InQuad);
        }

        foreach (var part in SceneObject.GetAllBelow<Rhythm>())
        {
            part.Animate("lead", () => part.Lead, lead => part.Lead = lead, part.Lead + Zeal)
                .Over(ZealSeconds).With(Ease.OutQuad);
        }
    }
}
