using Engine.Picture;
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

    private const double FlightSeconds = 0.35;
    private const double RiseSeconds = 0.55;

    /// <summary>Behind all buttons and counters: it covers nothing that can be read.</summary>
    private readonly BrightLayer layer = new("Income") { Order = HudFrame.LightOrder - 1, LetsTapsThrough = true };

    /// <summary>In front of all in which the player buys, and of the counters that it flies past.</summary>
    private readonly BrightLayer goal = new("Income arrives") { Order = WindowStage.PopupOrder + 2, LetsTapsThrough = true };
    private readonly StarBurst stars = new(14, speed: 700, weight: 900) { PictureSize = 46, Radius = 90 };
    private IncomeSign? sign;
    private double sum;
    private double readTime;

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>How much of the income has not yet reached the figure.</summary>
    public double OnItsWay { get; private set; }

    public Event Landed { get; } = new();

    private static double Now => Host.Current.Clock.Time;

    /// <summary>The prize of a mission comes first.</summary>
    private static bool HasTurn => Host.Current.Scene.FirstRunning<MissionPrize>() == null;

    private IncomeSumPlace Place => new(WindowService);

    private Vector3 End => new(Area.Of(figure).Centre, 0);

    /// <summary>Whether the player goes on buying, or has yet to read what that brings.</summary>
    public bool IsGrowing => sign != null;

    /// <summary>
    /// Keeps a gain back from the figure: the player is to see first what earns it. What came before counts now, so that the income of
    /// who buys on climbs all the while.
    /// </summary>
    public void Expect(double gain) => OnItsWay = gain > 0 ? gain : OnItsWay;

    /// <summary>A rank begins, and what the old site would have earned arrives nowhere.</summary>
    public void Forget()
    {
        sign?.Destroy();
        (sign, sum, OnItsWay) = (null, 0, 0);
    }

    /// <summary>Now he has seen it, and reads what all of it brings.</summary>
    /// <param name="gain">What was expected.</param>
    /// <param name="source">The place of the world out of which the sign comes, if that earns the coins.</param>
    /// <param name="things">Pictures of what he has bought. Without a sum to read they aren't shown.</param>
    public void Add(double gain, Vector3? source = null, params Sprite[] things)
    {
        sum += gain;

        // Less could not be written, and is told with the next purchases.
        if (sum >= 1)
        {
            if (sign == null)
            {
                layer.Add(sign = new IncomeSign(Place.MakeBasket()));
                sign.WorldPosition = Place.Middle;

                if (source is { } place && Camera.Main is { } camera)
                {
                    // A thing may be out of sight, or behind the counters.
                    var start = Area.Of(sign).MovedBy(Host.Current.Canvas.FromWorld(place, camera) - Area.Of(sign).Centre);
                    sign.WorldPosition = new Vector3(start.Centre + start.WayInto(WindowService.FreeSite), 0);
                    Fly(sign, () => Place.Middle, RiseSeconds).With(Ease.InOutCirc);
                }

                // They fly out from behind the counter, on which the player reads the figure.
                layer.Add(stars);
            }

            sign.Show(sum, Income.Feasts.OfGain(sum));
        }

        Array.ForEach(things, thing => sign?.Basket.Put(thing));
        readTime = Now + SecondsToRead;
    }

    /// <summary>The same for what is bought in a popup, which hides the site.</summary>
    /// <param name="gain">What that adds.</param>
    /// <param name="stand">Where in the popup it is read.</param>
    public void Add(double gain, Element stand)
    {
        Expect(gain);
        Add(gain);

        if (sign != null)
        {
            goal.Add(sign);
            goal.Add(stars);
            sign.WorldPosition = new Vector3(Area.Of(stand).Centre, 0);
        }
    }

    public void Update()
    {
        if (Now >= readTime && HasTurn)
        {
            SendAll();
        }
    }

    protected override void Wake()
    {
        SceneObject.Add(layer);
        SceneObject.Add(goal);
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
        sent.TakeNoRoom();
        goal.Add(sent);
        sent.AnimateScale(figure.ActualSize.Y / sent.ActualSize.Y).Over(FlightSeconds).With(Ease.OutQuad);
        Fly(sent, () => End, FlightSeconds).Then(Land);

        void Land()
        {
            sent.Destroy();
            stars.WorldPosition = End;
            stars.Burst();
            sent.Feast.SoundOr(Sounds.Coin).Play();

            // What he has bought meanwhile comes with the next sum.
            OnItsWay = sign == null ? 0 : OnItsWay;
            Landed.Raise();
        }
    }

    private static ValueAnimation Fly(IncomeSign sign, Func<Vector3> findEnd, double seconds)
    {
        var (start, share) = (sign.WorldPosition, 0f);
        return sign.Animate("way", () => share, Move, 1).Over(seconds).With(Ease.InOutQuad);

        void Move(float value)
        {
            share = value;
            sign.WorldPosition = Vector3.Lerp(start, findEnd(), share);
        }
    }
}
