using System.Numerics;
using Engine.Canvas;
using Engine.Events;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Brings what a purchase adds to the income from where the player has read it to the figure at the top of the screen, which
/// climbs only when that has landed.
/// </summary>
/// <param name="figure">Tells the income.</param>
public sealed class IncomeFlight(Element figure) : Component
{
    private const double Seconds = 0.45;

    /// <summary>Below the counters, and above all signs of the site.</summary>
    private const float LaneBelowFigure = 70;

    /// <summary>Large enough for any sign; the figure itself is not.</summary>
    private readonly BrightLayer layer = new("Income")
    {
        Order = WindowStage.CounterOrder + 1, LetsTapsThrough = true, Anchor = Anchor.Centre, Size = new Vector2(1080),
    };

    private readonly Confetti stars = new(14, isPaper: false, speed: 700, weight: 900) { PictureSize = 46 };

    /// <summary>How much of the income has not yet reached the figure.</summary>
    public double OnItsWay { get; private set; }

    public Event Landed { get; } = new();

    private Vector3 End => new(Area.Of(figure).Centre, 0);

    /// <summary>Keeps a gain back from the figure: the player is to see first what earns it.</summary>
    public void Expect(double gain) => OnItsWay += gain;

    /// <summary>Now he has seen it.</summary>
    /// <param name="gain">How much of what was expected.</param>
    /// <param name="sign">What he has read flies there itself.</param>
    public void Send(double gain, Element sign)
    {
        sign.StopAnimations();
        sign.MoveTo(layer, keepPlace: true);
        var (start, share) = (sign.WorldPosition, 0f);
        sign.AnimateScale(figure.ActualSize.Y / sign.ActualSize.Y).Over(Seconds).With(Ease.InQuad);
        sign.Animate("way", () => share, Fly, 1).Over(Seconds).With(Ease.InOutQuad).Then(Land);

        // Along below the counters, so that it covers nothing that is to be read.
        void Fly(float value)
        {
            share = value;
            var end = End;
            var turn = new Vector3(start.X, end.Y - LaneBelowFigure, 0);
            sign.WorldPosition = Vector3.Lerp(Vector3.Lerp(start, turn, share), Vector3.Lerp(turn, end, share), share);
        }

        void Land()
        {
            sign.Destroy();
            stars.WorldPosition = End;
            stars.Burst();
            OnItsWay -= gain;
            SoundManager.Instance?.PlaySound(Sounds.Coin);
            Landed.Raise();
        }
    }

    protected override void Wake()
    {
        layer.Add(stars);
        SceneObject.Add(layer);
    }
}
