using System.Numerics;
using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Events;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Sums up what purchases add to the income: a single sign grows in a place of its own for as long as the player goes on buying. Then it
/// flies to the figure at the top of the screen, which climbs to the end only when that has landed.
/// </summary>
/// <param name="figure">Tells the income.</param>
public sealed class IncomeSum(Element figure) : View, IUpdate
{
    private const double SecondsToRead = 1;

    /// <summary>If pictures say what has brought it.</summary>
    private const double SecondsToReadAll = 1.8;

    private const double FlightSeconds = 0.45;

    /// <summary>From the edge of what is seen of the site to the middle of the sign.</summary>
    private const float FromEdge = 70;

    /// <summary>How far it reaches from that edge when it is greatest, with most of its basket.</summary>
    private const float Depth = 215;

    /// <summary>The width of a full basket.</summary>
    private const float Width = 750;

    private readonly BrightLayer layer = new("Income")
    {
        Order = WindowStage.CounterOrder + 1, LetsTapsThrough = true, Anchor = Anchor.Centre, Size = new Vector2(1080),
    };

    private readonly Confetti stars = new(14, isPaper: false, speed: 700, weight: 900) { PictureSize = 46 };
    private IncomeSign? sign;
    private double sum;
    private double readTime;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>How much of the income has not yet reached the figure.</summary>
    public double OnItsWay { get; private set; }

    public Event Landed { get; } = new();

    /// <summary>The prize of a mission and whatever is new on the site come first.</summary>
    private static bool HasTurn =>
        Host.Current.Scene.First<MissionPrize>() == null && Host.Current.Scene.First<HUDNewsView>() == null;

    /// <summary>
    /// Where it stands on the lower edge: above a window, since the mission may come up below the counters, or between the mission and a
    /// window on a wide screen. Elsewhere it hangs below the counters.
    /// </summary>
    private Area? LowPart => WindowService switch
    {
        { IsSiteAboveWindow: true } => FreeCanvas.BesideWindow,
        { IsSiteBesideWindow: true } when FreeCanvas.BesideMission is { Size.X: >= Width } part => part,
        _ => null,
    };

    private Vector3 Place => LowPart is { } part
        ? new Vector3(part.Centre.X, part.Low.Y + FromEdge, 0)
        : new Vector3(WindowService.FreeSite.Centre.X, WindowService.FreeSite.High.Y - FromEdge, 0);

    private Vector3 End => new(Area.Of(figure).Centre, 0);

    /// <summary>What of the site the sum leaves free, so that one sees what has brought it.</summary>
    /// <param name="free">Where the player sees the site.</param>
    public Area PartBeside(Area free) => LowPart is { } part
        ? free with { Low = free.Low with { Y = MathF.Max(free.Low.Y, part.Low.Y + Depth) } }
        : free with { High = free.High - new Vector2(0, Depth) };

    /// <summary>
    /// Keeps a gain back from the figure: the player is to see first what earns it. What came before counts now, so that the income of
    /// who buys on climbs all the while.
    /// </summary>
    public void Expect(double gain) => OnItsWay = gain > 0 ? gain : OnItsWay;

    /// <summary>Now he has seen it, and reads what all of it brings.</summary>
    /// <param name="gain">What was expected.</param>
    /// <param name="things">Pictures of what he has bought. Without a sum to read they aren't shown.</param>
    public void Add(double gain, params Sprite[] things)
    {
        sum += gain;

        // Less could not be written, and is told with the next purchases.
        if (sum >= 1)
        {
            if (sign == null)
            {
                layer.Add(sign = new IncomeSign(new Basket(hangs: LowPart == null)));
                sign.WorldPosition = Place;
            }

            sign.Show(sum, Income.Feasts.OfGain(sum));
        }

        Array.ForEach(things, thing => sign?.Basket.Put(thing));
        readTime = Host.Current.Clock.Time + (sign?.Basket.Active == true ? SecondsToReadAll : SecondsToRead);
    }

    public void Update()
    {
        if (Host.Current.Clock.Time >= readTime && HasTurn)
        {
            SendAll();
        }
    }

    protected override void Wake()
    {
        layer.Add(stars);
        SceneObject.Add(layer);
        Follow(WindowService.OnWindowCountChanged, _ => readTime = 0);

        // In another shape of the window its place is somewhere else.
        Follow(Host.Current.Screen.Resized, SendAll);
    }

    private void SendAll()
    {
        if (sign != null)
        {
            Send(sign);
            (sign, sum) = (null, 0);
        }
    }

    private void Send(IncomeSign sent)
    {
        var (start, share) = (sent.WorldPosition, 0f);
        sent.MakeNoWay();
        sent.AnimateScale(figure.ActualSize.Y / sent.ActualSize.Y).Over(FlightSeconds).With(Ease.OutQuad);
        sent.Animate("way", () => share, Fly, 1).Over(FlightSeconds).With(Ease.InOutQuad).Then(Land);

        // Aside first and then up, so that it covers neither the counters nor what the player looks at.
        void Fly(float value)
        {
            share = value;
            var end = End;
            var turn = start with { X = end.X };
            sent.WorldPosition = Vector3.Lerp(Vector3.Lerp(start, turn, share), Vector3.Lerp(turn, end, share), share);
        }

        void Land()
        {
            sent.Destroy();
            stars.WorldPosition = End;
            stars.Burst();
            SoundManager.Instance?.PlaySound(sent.Feast switch
            {
                Feast.Small => Sounds.Coin,
                Feast.Large => Sounds.Claim,
                _ => Sounds.CoinRain,
            });

            // What he has bought meanwhile comes with the next sum.
            OnItsWay = sign == null ? 0 : OnItsWay;
            Landed.Raise();
        }
    }
}
