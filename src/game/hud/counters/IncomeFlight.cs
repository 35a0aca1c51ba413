using System.Numerics;
using Engine.Canvas;
using Engine.Events;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Brings what a purchase adds to the income from its row to the figure at the top of the screen, which climbs only when that
/// has landed. While the player goes on buying, one chip counts beside him and the one before is on its way.
/// </summary>
/// <param name="figure">Tells the income.</param>
public sealed class IncomeFlight(Element figure) : Component
{
    private const double SpringSeconds = 0.18;
    private const double ReadSeconds = 0.35;
    private const double WaySeconds = 0.4;
    private const float LargestScale = 1.2f;

    /// <summary>The same for what he had to wait for.</summary>
    private const float GreatScale = 2.8f;

    private const double GreatReadSeconds = 0.8;
    private const int CoinCount = 26;

    /// <summary>So far it lifts off the row.</summary>
    private const float Rise = 12;

    /// <summary>Below the counters, and above all signs of the site.</summary>
    private const float LaneBelowFigure = 70;

    /// <summary>Large enough for any chip; the figure itself is not.</summary>
    private readonly BrightLayer layer = new("Income")
    {
        Order = WindowStage.CounterOrder + 1, LetsTapsThrough = true, Anchor = Anchor.Centre, Size = new Vector2(1080),
    };

    /// <summary>What each chip on its way brings, the first one first.</summary>
    private readonly Queue<double> loads = [];

    private Chip? waiting;
    private bool isWaitingGreat;
    private double gathered;
    private double expected;

    /// <summary>How much of the income has not yet reached the figure.</summary>
    public double OnItsWay => expected + gathered + loads.Sum();

    public Event Landed { get; } = new();

    /// <summary>Keeps a gain back from the figure: the player is to see first what earns it.</summary>
    public void Expect(double gain) => expected += gain;

    /// <summary>Now he has seen it.</summary>
    /// <param name="place">Where on the canvas.</param>
    public void SendExpected(Vector3 place)
    {
        if (expected > 0)
        {
            var gain = expected;
            expected = 0;
            Send(gain, place, isGreat: true);
        }
    }

    /// <param name="gain">By how much the income of a minute has grown.</param>
    /// <param name="place">Where the player has read that it would.</param>
    /// <param name="isGreat">Whether nothing else is to be seen at the moment.</param>
    public void Send(double gain, Vector3 place, bool isGreat = false)
    {
        if (isGreat && !isWaitingGreat && waiting != null)
        {
            SetOff(waiting);
        }

        gathered += gain;

        if (waiting == null)
        {
            (waiting, isWaitingGreat) = (LiftOff(place, isGreat), isGreat);
        }
        else
        {
            var scale = isWaitingGreat ? 1 : LargestScale;
            waiting.AnimateScale(scale).From(new Vector3(scale * 1.15f)).Over(SpringSeconds);
        }

        waiting.Text = AbilityText.OfIncome(gathered);
    }

    protected override void Wake() => SceneObject.Add(layer);

    private Chip LiftOff(Vector3 place, bool isGreat)
    {
        // Painted as large as it is seen first: it would be blurred otherwise.
        var style = isGreat ? Letters.GreatIncome with { Size = Letters.GreatIncome.Size * GreatScale } : Letters.MoreIncome;
        var chip = new Chip { Icon = Icons.Coin, Style = style, Height = style.Size * 1.2f };
        layer.Add(chip);

        if (isGreat)
        {
            var coins = new Confetti(CoinCount, isPaper: false, speed: 700 * GreatScale, weight: 800 * GreatScale)
            {
                Picture = Icons.Coin, PictureSize = 34 * GreatScale, IsInLayout = false,
            };
            chip.Box = Boxes.GoldenPlate;
            chip.Add(coins);
            coins.Burst();
        }

        chip.WorldPosition = place;
        chip.AnimateScale(isGreat ? 1 : LargestScale).From(new Vector3(isGreat ? 1 / GreatScale : 1))
            .Over(SpringSeconds).With(Ease.OutBack);
        chip.AnimateWorldPosition(place + new Vector3(0, Rise, 0)).Over(SpringSeconds).With(Ease.OutQuad);
        chip.Sequence().Wait(isGreat ? GreatReadSeconds : ReadSeconds).Then(() => SetOff(chip));
        return chip;
    }

    /// <summary>Up beside the rows and along below the counters, so that it covers nothing that is to be read.</summary>
    private void SetOff(Chip chip)
    {
        chip.StopAnimations();
        var (start, share) = (chip.WorldPosition, 0f);
        loads.Enqueue(gathered);
        (waiting, gathered) = (null, 0);
        chip.Animate("way", () => share, Fly, 1).Over(WaySeconds).With(Ease.InOutQuad).Then(() => Land(chip));
        chip.AnimateScale(isWaitingGreat ? 1 / GreatScale : 1).Over(WaySeconds).With(Ease.InQuad);

        void Fly(float value)
        {
            share = value;
            var end = figure.WorldPosition;
            var turn = new Vector3(start.X, end.Y - LaneBelowFigure, 0);
            chip.WorldPosition = Vector3.Lerp(Vector3.Lerp(start, turn, share), Vector3.Lerp(turn, end, share), share);
        }
    }

    private void Land(Chip chip)
    {
        chip.Destroy();
        loads.Dequeue();
        SoundManager.Instance?.PlaySound(Sounds.Coin);
        Landed.Raise();
    }
}
