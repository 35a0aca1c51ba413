using Engine.Picture;
using Shaftwell.Hud;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets coins fly from the price to what the player pays with them. He looks at his finger then, and they lead his eye from there to the place where
/// the new part is about to land.
/// </summary>
internal sealed class Payment() : UiCoinsRain(Most)
{
    private const int Most = 9;

    /// <summary>Whoever buys on sees them no more often.</summary>
    private const double SecondsBetween = 1;

    private const float FlightSeconds = 0.24f;
    private const float SecondsApart = 0.016f;

    /// <summary>How far they fly apart halfway.</summary>
    private const float Spread = 90;

    /// <summary>They are as large as ever after this part of their way.</summary>
    private const float ShareToGrow = 0.4f;

    /// <summary>Over the rest of it they get small again, or they would hide what they have paid for.</summary>
    private const float ShareToShrink = 0.6f;

    private readonly BrightLayer way = new("Payment")
    {
        Order = WindowStage.WindowOrder + 1, LetsTapsThrough = true,
    };

    private Func<Vector3>? goal;
    private Vector2 start;
    private double payTime = double.NegativeInfinity;
    private double startTime = double.NegativeInfinity;

    [Inject] public AddUiCurrencySignal AddUiCurrencySignal { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;
    [Inject] public NewVehicleSignal NewVehicleSignal { get; set; } = null!;

    protected override float Duration => FlightSeconds + (Most * SecondsApart);

    private static double Now => Host.Current.Clock.Time;

    /// <summary>If he has just paid that much, they set out. What comes to the site after its price was paid takes them over.</summary>
    /// <param name="place">Where it is by then: it may drive on, and the view goes there.</param>
    public void FlyTo(Func<Vector3> place)
    {
        if (Now < payTime + SecondsBetween)
        {
            goal = place;

            if (Now >= startTime + SecondsBetween)
            {
                startTime = Now;
                start = Host.Current.Canvas.FromScreen(Host.Current.Input.MousePosition);
                Show();
            }
        }
    }

    protected override void Wake()
    {
        SceneObject.Add(way);
        base.Wake();
        Follow(AddUiCurrencySignal, (currency, coins, _) =>
        {
            if (currency == CurrencyType.Soft && coins < 0)
            {
                payTime = Now;
            }
        });
        Follow(ArrivalSignal, things => FlyTo(() => Vector3.Lerp(things[0].Foot, things[0].Top, 0.5f)));
        Follow(NewVehicleSignal, (vehicle, _) => FlyTo(() => vehicle.PlaceIn(0)));
    }

    private protected override void Launch(FlyingCoin coin, int index, int count)
    {
        coin.Scale = Vector3.Zero;
        way.Add(coin);
    }

    private protected override void Move(FlyingCoin coin, int index, float seconds)
    {
        var share = (Elapsed - (index * SecondsApart)) / FlightSeconds;
        coin.Active = share < 1;

        if (share > 0 && Camera.Main is { } camera)
        {
            var end = Host.Current.Canvas.FromWorld(goal!(), camera);
            var aside = Spread * MathF.Sin(share * MathF.PI) * new Vector2(MathF.Sin(2.4f * index), MathF.Cos(2.4f * index));
            coin.WorldPosition = new Vector3(Vector2.Lerp(start, end, share) + aside, 0);

            // They come small out of the price, which he goes on reading.
            var size = MathF.Min(1, MathF.Min(share / ShareToGrow, (1 - share) / (1 - ShareToShrink)));
            var turned = MathF.Max(0.2f, MathF.Abs(MathF.Cos((9 * share) + index)));
            coin.Scale = size * new Vector3(turned, 1, 1);
        }
    }
}
