using Engine.Picture;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Views;

namespace Shaftwell.Scene;

/// <summary>Lets a machine answer what the player buys for it: it works like mad for a moment, and is faster from then on.</summary>
/// <param name="palette">Gives its dust the colour of the land.</param>
/// <param name="units">What makes it better.</param>
internal sealed class MachinesJoy(Palette palette, params UpgradeTypes[] units) : GrowingThing(palette, units)
{
    /// <summary>From its middle to its back. The player looks from the side, and sees that above its top.</summary>
    private const float Depth = 2;

    /// <summary>How much faster it works at first for joy, and how long that takes to wear off.</summary>
    private const float Zeal = 4;

    private const double ZealSeconds = 2.5;

    /// <summary>How much more it smokes then. Still thicker clouds would hide what it does.</summary>
    private const float Smoke = 2;

    private List<ConstantGObjectRotator> wheels = [];

    /// <summary>From its ground to what is told over it, before it has grown.</summary>
    public float Height { get; init; } = 8;

    /// <summary>What it does all the time. The better it is, the faster it does that.</summary>
    public ClipPlayer? Work { get; init; }

    /// <summary>What else it does for joy.</summary>
    public Action? Rejoiced { get; init; }

    public override Vector3 Top => SceneObject.WorldPosition + (new Vector3(0, Height, -Depth) * Growth);

    private float Pace => 1 + Progress;

    public override void Rejoice(Feast feast)
    {
        base.Rejoice(feast);
        Hurry();
        Rejoiced?.Invoke();
    }

    protected override void InitHandler()
    {
        wheels = SceneObject.GetAllBelow<ConstantGObjectRotator>();
        base.InitHandler();
    }

    protected override void Grow()
    {
        base.Grow();

        foreach (var wheel in wheels.Where(static wheel => !wheel.IsAnimated()))
        {
            wheel.Haste = Pace;
        }

        if (Work?.IsAnimated() == false)
        {
            Work.Speed = Pace;
        }
    }

    private void Hurry()
    {
        foreach (var wheel in wheels)
        {
            wheel.Animate("haste", () => wheel.Haste, haste => wheel.Haste = haste, Pace)
                .From(Zeal).Over(ZealSeconds).With(Ease.InQuad);
        }

        foreach (var smoke in SceneObject.GetAllBelow<Particles>().Where(static smoke => smoke.IsPlaying))
        {
            smoke.Animate("strength", () => smoke.Strength, strength => smoke.Strength = strength, 1)
                .From(Smoke).Over(ZealSeconds).With(Ease.InQuad);
        }

        Work?.Animate("speed", () => Work.Speed, speed => Work.Speed = speed, Pace)
            .From(Zeal).Over(ZealSeconds).With(Ease.InQuad);

        foreach (var part in SceneObject.GetAllBelow<Rhythm>())
        {
            part.Gain(Zeal);
        }
    }
}
