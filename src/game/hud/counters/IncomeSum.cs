using Engine.Picture;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Tells what a purchase adds to the income: a sign comes out of whatever earns that, to a place of its own near the figure at the top of the
/// screen. As soon as it is there the figure climbs, and both grow for as long as the player buys more of the same.
/// </summary>
/// <param name="figure">Tells the income.</param>
public sealed class IncomeSum(Element figure) : View, IUpdate
{
    private const double SecondsToRise = 0.45;
    private const double SecondsToRead = 1;
    private const double SecondsToFade = 0.25;

    /// <summary>So long a triumph is read.</summary>
    private const double SecondsOfTriumph = 2.5;

    /// <summary>For a great sum, whose letters would shrink in the narrow counter.</summary>
    private static readonly Vector2 Room = new(1000, 150);

    /// <summary>Behind all buttons and counters: it covers nothing that can be read.</summary>
    private readonly BrightLayer layer = new("Income")
    {
        Order = HudFrame.LightOrder - 1, LetsTapsThrough = true, Anchor = Anchor.Centre, Size = Room,
    };

    /// <summary>Coins rain behind all that is written over the site, or the name of what he has bought could not be read.</summary>
    private readonly CanvasLayer back = new("Triumph") { Order = Cheer.BackOrder, LetsTapsThrough = true };

    /// <summary>In front of the popups in which the player trains his managers.</summary>
    private readonly BrightLayer front = new("Income of a popup")
    {
        Order = WindowStage.PopupOrder + 2, LetsTapsThrough = true, Anchor = Anchor.Centre, Size = Room,
    };

    /// <summary>They fly out from behind the counter, on which the player reads the figure.</summary>
    private readonly StarBurst stars = new(14, speed: 700, weight: 900) { PictureSize = 46, Radius = 90 };

    private readonly TriumphLight light = new();

    private IncomeSign? sign;

    /// <summary>Has been read and fades. In the same place another one comes at once.</summary>
    private IncomeSign? old;

    private UnitModel? cause;
    private bool isRising;
    private double sum;
    private double readTime;

    /// <summary>When the latest purchase was added.</summary>
    private double addTime;

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>How much of the income has not yet reached the figure.</summary>
    public double OnItsWay { get; private set; }

    /// <summary>How much joy all of it deserves.</summary>
    public Feast Feast => sign?.Feast ?? Feast.Small;

    /// <summary>Whether the player reads of it now.</summary>
    public bool IsRead => sign != null;

    public Event Landed { get; } = new();

    private static double Now => Host.Current.Clock.Time;

    private IncomeSumPlace Place => new(WindowService, Feast);

    /// <summary>Keeps a gain back from the figure: the player is to see first what earns it.</summary>
    public void Expect(double gain) => OnItsWay += Math.Max(0, gain);

    /// <summary>A rank begins, and what the old site would have earned arrives nowhere.</summary>
    public void Forget()
    {
        sign?.Destroy();
        (sign, cause, isRising, sum, OnItsWay) = (null, null, false, 0, 0);
        light.End();
    }

    /// <summary>Now he has seen it, and reads what it brings.</summary>
    /// <param name="gain">What was expected.</param>
    /// <param name="unit">What he has bought, if that is a unit. Whoever turns to another one begins a sum of its own.</param>
    /// <param name="source">The place of the world out of which the sign comes, if that earns the coins.</param>
    public void Add(double gain, UnitModel? unit = null, Vector3? source = null)
    {
        TurnTo(unit);
        var before = Feast;
        (cause, addTime) = (unit, Now);
        sum += gain;

        // Less makes no difference to him, and is told with the next purchases.
        if (Income.Feasts.IsNoticed(sum))
        {
            Show(source);
        }

        Stay();

        if (isRising)
        {
            return;
        }

        if (before < Feast && Feast == Feast.Triumph)
        {
            Settle();
            Land();
        }
        else
        {
            Count();
        }
    }

    /// <summary>Ends the sum of anything else: the player would take it for what this brings.</summary>
    /// <param name="unit">What he has bought, if that is a unit.</param>
    public void TurnTo(UnitModel? unit)
    {
        if (unit == cause)
        {
            return;
        }

        if (sign != null)
        {
            Leave();
        }

        sum = 0;
    }

    /// <summary>Whether he reads what a purchase brings.</summary>
    public bool TellsOf(UnitModel unit) => sign != null && unit == cause;

    /// <summary>The same for what is bought in a popup, which hides the site.</summary>
    /// <param name="gain">What that adds.</param>
    /// <param name="stand">Where in the popup it is read.</param>
    public void Add(double gain, Element stand)
    {
        Add(gain);

        if (sign != null)
        {
            front.Add(sign);
            sign.WorldPosition = new Vector3(Area.Of(stand).Centre, 0);
        }
    }

    /// <summary>The player has not yet done with what he buys.</summary>
    public void Stay() => readTime = Now + (Feast == Feast.Triumph ? SecondsOfTriumph : SecondsToRead);

    /// <summary>Coins rain for a triumph, as soon as there is room for that.</summary>
    public void Shine()
    {
        if (Feast == Feast.Triumph && WindowService.IsSiteWatched)
        {
            light.Begin(sign!.WorldPosition, WindowService.SeenSite.Centre);
            Stay();
        }
    }

    /// <summary>He has bought something else, and looks for it where a triumph stands. That goes as soon as he has had time to read it.</summary>
    public void MakeRoom()
    {
        if (Feast == Feast.Triumph)
        {
            readTime = Math.Min(readTime, addTime + SecondsToRead);
        }
    }

    public void Update()
    {
        if (sign != null && !isRising && Now >= readTime)
        {
            Leave();
        }
    }

    protected override void Wake()
    {
        SceneObject.Add(layer);
        SceneObject.Add(front);
        SceneObject.Add(back);
        layer.Add(stars);
        back.Add(light);

        Follow(WindowService.OnWindowCountChanged, _ => Settle());
        Follow(Host.Current.Screen.Resized, Settle);
    }

    /// <summary>Beside another window, or in another shape of the screen, its place is somewhere else.</summary>
    private void Settle()
    {
        if (!isRising)
        {
            sign?.WorldPosition = Place.Middle;
        }
    }

    private void Show(Vector3? source)
    {
        var (isNew, feast) = (sign == null, Income.Feasts.OfSum(sum));
        sign ??= new IncomeSign();
        sign.Show(sum, Income.TotalPerMinute, feast, new IncomeSumPlace(WindowService, feast).LargestLetters);

        if (isNew)
        {
            old?.Destroy();
            layer.Add(sign);
            Settle();
            RiseFrom(source);
        }
    }

    private void Leave()
    {
        var read = sign!;

        // It brings its coins in any case.
        if (isRising)
        {
            read.StopAnimations();
            Land();
        }

        (sign, old, sum) = (null, read, 0);
        read.TakeNoRoom();
        light.End();
        read.AnimateAlpha(0).Over(SecondsToFade).Then(read.Destroy);
    }

    private void RiseFrom(Vector3? source)
    {
        if (source is not { } place || Camera.Main is not { } camera)
        {
            return;
        }

        // The view may have yet to go there: over anything else it would say that this earns it.
        var begin = Place.Middle;

        if (WindowService.SeenSite.Shows(place))
        {
            // What is new comes down there, and has to be seen. The thing may also be behind the counters.
            var aside = new Vector2(0.6f * IncomeSumPlace.Size.X, 0);
            var start = Area.Around(Host.Current.Canvas.FromWorld(place, camera) + aside, IncomeSumPlace.Size);
            start = start.MovedBy(start.WayInto(WindowService.FreeSite));

            // At first it moves aside more than up, and there the closing cross of the window may be.
            var way = start.With(start.MovedBy(new Vector2(begin.X - start.Centre.X, 0)));
            var rise = SignMap.FindAt(way, [SignRank.Button]) is { Area: var button } && button.Centre.Y < start.Centre.Y
                ? button.High.Y - start.Low.Y
                : 0;
            begin = new Vector3(start.Centre + new Vector2(0, rise), 0);
        }

        var (rising, share) = (sign!, 0f);
        Move(0);
        isRising = true;
        rising.Animate("way", () => share, Move, 1).Over(SecondsToRise).With(Ease.InOutQuad).Then(Land);

        void Move(float value)
        {
            share = value;

            // From below: a mission that calls beside its place would hide it.
            var end = Place.Middle;
            rising.WorldPosition = new Vector3(
                float.Lerp(begin.X, end.X, Ease.OutQuad.At(share)), float.Lerp(begin.Y, end.Y, Ease.InQuad.At(share)), 0);
        }
    }

    private void Land()
    {
        isRising = false;
        stars.WorldPosition = new Vector3(Area.Of(figure).Centre, 0);
        stars.Burst();
        sign!.Feast.SoundOr(Sounds.Coin).Play();

        // There is little room above a window, and that is for what he buys.
        if (!WindowService.IsSiteAboveWindow)
        {
            Shine();
        }

        Count();
    }

    private void Count()
    {
        OnItsWay = 0;
        Landed.Raise();
    }
}
