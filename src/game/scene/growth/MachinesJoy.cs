using System.Numerics;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Lets the machine that digs for a mine, on the same object, answer what the player buys for it.</summary>
/// <param name="mine">What it digs for.</param>
/// <param name="palette">Gives its dust the colour of the land.</param>
internal sealed class MachinesJoy(UpgradeGroups mine, Palette palette) : Component, IImproved
{
    private const int DustClouds = 12;
    private const float Largest = 1.3f;
    private const double SwellSeconds = 0.14;

    private static readonly Vector3 OverRoof = new(0, 8, 0);

    private readonly Particles dust = Clouds.BuildingDust(palette);
    private Vector3 size;

    /// <summary>What it does for joy. Most may be driving, so they swell in place of a hop.</summary>
    public Action? Leap { get; init; }

    public Vector3 Top => SceneObject.WorldPosition + OverRoof;

    public bool IsImprovedBy(UnitModel unit) => unit.Group == mine;

    public void Rejoice()
    {
        (Leap ?? Swell)();
        dust.Burst(DustClouds);
    }

    protected override void Wake()
    {
        size = SceneObject.Scale;
        SceneObject.Add(dust);
    }

    private void Swell() =>
        SceneObject.AnimateScale(size * Largest).From(size).Over(SwellSeconds).With(Ease.OutQuad).BackAndForth(2);
}
