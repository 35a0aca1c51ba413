using Engine.Picture;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Views;

namespace Shaftwell.Scene;

/// <summary>
/// Lets a machine, on the same object, answer what the player buys for it: it leaps, gets the next part of its <see cref="Outfit"/>,
/// and is larger and faster from then on.
/// </summary>
/// <param name="palette">Gives its dust the colour of the land.</param>
/// <param name="units">What makes it better.</param>
internal sealed class MachinesJoy(Palette palette, params UpgradeTypes[] units) : StartedView, IImproved
{
    /// <summary>From its middle to its back. The player looks from the side, and sees that above its top.</summary>
    private const float Depth = 2;

    /// <summary>How much faster it works at first for joy, and how long that takes to wear off.</summary>
    private const float Zeal = 4;

    private const double ZealSeconds = 2.5;

    /// <summary>How much more it smokes then. Still thicker clouds would hide what it does.</summary>
    private const float Smoke = 2;

    private readonly Flourish flourish = new(palette);
    private readonly Bounce bounce = new();
    private List<ConstantGObjectRotator> wheels = [];

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The part that leaps and grows, where the rest has to keep its size; otherwise all of it does.</summary>
    public SceneObject? Body { get; init; }

    /// <summary>From its ground to what is told over it, before it has grown.</summary>
    public float Height { get; init; } = 8;

    /// <summary>By what share of its first size it can grow.</summary>
    public float RoomToGrow { get; init; } = 0.35f;

    /// <summary>What it does all the time. The better it is, the faster it does that.</summary>
    public ClipPlayer? Work { get; init; }

    /// <summary>What else it does for joy.</summary>
    public Action? Rejoiced { get; init; }

    public Vector3 Top => SceneObject.WorldPosition + (new Vector3(0, Height, -Depth) * bounce.Size.Y);

    private int Levels => units.Sum(unit => EnvironmentModel.GetUnitModel(unit)!.Bought);

    private float Pace => 1 + Stature.Share(Levels);

    public bool IsImprovedBy(UnitModel unit) => units.Contains(unit.Type);

    public void Rejoice(Feast feast)
    {
        bounce.Begin(Bounce.Joy * feast.Force());
        flourish.Burst(feast);
        Hurry();
        Rejoiced?.Invoke();
    }

    protected override void Wake()
    {
        SceneObject.Add(flourish);
        (Body ?? SceneObject).Add(bounce);
    }

    protected override void InitHandler()
    {
        SceneObject.Add(new BoughtOutfit(units));
        wheels = SceneObject.GetAllBelow<ConstantGObjectRotator>();
        Grow();
        Follow(EnvironmentModel.Update, _ => Grow());
    }

    private void Grow()
    {
        bounce.Size = new Vector3(Stature.Of(Levels, RoomToGrow));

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
