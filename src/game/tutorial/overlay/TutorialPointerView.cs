using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>
/// The finger that shows the player where to tap. It comes from the middle of the screen and then presses again and again.
/// Its own place is the tip of the finger.
/// </summary>
public sealed class TutorialPointerView : Element
{
    private const float HandSize = 224;

    /// <summary>From the tip of the finger to the other end of the hand.</summary>
    private static readonly Vector2 Reach = new(170, -180);

    /// <summary>Beside the middle of its target, so that it does not hide it.</summary>
    private static readonly Vector2 Beside = new(24, -28);

    /// <summary>However far aside it is wanted, it stays on its target: so much of that, from the middle.</summary>
    private const float Inside = 0.4f;

    /// <summary>How far the tip lies on a button where there is room beside it: below its letters.</summary>
    private const float OnEdge = 8;

    private static readonly Vector2 Lifted = new(26, -32);

    private readonly Image hand = new()
    {
        Sprite = Icons.Hand,
        Size = new Vector2(HandSize),
        Pivot = new Vector2(0.445f, 0.93f),
        Roll = 24,
    };

    private readonly Halo ripple = new() { Size = new Vector2(70), Alpha = 0 };
    private Vector2 offset;

    public TutorialPointerView()
    {
        Active = false;
        LetsTapsThrough = true;
        Add(ripple);
        Add(hand);
    }

    /// <summary>What it points at, if anything.</summary>
    public SceneObject? Target { get; private set; }

    /// <summary>Whether it turns round where it would leave the screen.</summary>
    public bool AdjustOrientation { get; set; } = true;

    /// <param name="target">What it points at.</param>
    /// <param name="offset">From the middle of that, in units of the canvas.</param>
    /// <param name="delay">Seconds before it comes.</param>
    public void Show(SceneObject target, Vector2 offset, double delay = 0)
    {
        var isThere = Target == target;
        Target = target;
        this.offset = offset + Beside;
        UpdatePosition();

        if (!isThere)
        {
            Active = true;
            Come(delay);
        }
    }

    public void Hide()
    {
        Active = false;
        Target = null;
        hand.StopAnimations();
        ripple.StopAnimations();
        ripple.Alpha = 0;
    }

    /// <summary>Presses at once. Whoever taps elsewhere wants to know where.</summary>
    public void Hurry()
    {
        if (Target != null)
        {
            hand.StopAnimations();
            hand.Scale = Vector3.One;
            hand.Offset = Vector2.Zero;
            hand.Alpha = 1;
            PressAgainAndAgain();
        }
    }

    /// <summary>Stays on its target, which may move.</summary>
    public void UpdatePosition()
    {
        if (Target is not { IsDestroyed: false } target)
        {
            return;
        }

        var (tip, turn) = PlaceOn(target, offset);
        Offset = tip;
        Scale = new Vector3(turn, 1);
    }

    /// <summary>What it hides while it lies there.</summary>
    /// <param name="target">What it points at.</param>
    /// <param name="offset">From the middle of that, in units of the canvas.</param>
    public Area AreaOn(SceneObject target, Vector2 offset)
    {
        var (tip, turn) = PlaceOn(target, offset + Beside);
        var end = tip + (Reach * turn);
        return new Area(Vector2.Min(tip, end), Vector2.Max(tip, end));
    }

    /// <summary>Where on a thing it points, from the middle of that.</summary>
    private static Vector2 FindSpot(SceneObject target, Vector2 size, Vector2 wanted)
    {
        // Below a sign stands the building to which it belongs.
        if (WorldPin.FindTarget(target) != null)
        {
            return new Vector2(Inside * size.X, 0);
        }

        if (target is not Element)
        {
            return wanted;
        }

        var inside = Vector2.Clamp(wanted, -Inside * size, Inside * size);
        var hasRoomBeside = WideScreen.HasSides && target is not SpeechPanel && size.Y < Host.Current.Canvas.Size.Y;
        return hasRoomBeside ? inside with { Y = OnEdge - (size.Y / 2) } : inside;
    }

    private (Vector2 Tip, Vector2 Turn) PlaceOn(SceneObject target, Vector2 wanted)
    {
        var seen = Area.Of(target);
        var middle = seen.Centre;
        var inside = FindSpot(target, seen.Size, wanted);
        var end = middle + inside + Reach;
        var edge = Host.Current.Canvas.Size / 2;
        var turn = new Vector2(
            AdjustOrientation && end.X > edge.X ? -1 : 1,
            AdjustOrientation && end.Y < -edge.Y ? -1 : 1);

        // What a row says of a purchase lies left of its price. Where the hand turns round, it stays below the price itself.
        var tip = target is Element ? inside with { Y = inside.Y * turn.Y } : inside * turn;
        return (middle + tip, turn);
    }

    private void Come(double delay)
    {
        hand.StopAnimations();
        hand.Scale = Vector3.One;
        hand.Alpha = 0;
        hand.Offset = -Offset * new Vector2(Scale.X, Scale.Y);
        hand.AnimateAlpha(1).After(delay).Over(0.1);
        hand.AnimateOffset(Vector2.Zero).After(delay).Over(0.35).With(Ease.InOutQuad).Then(PressAgainAndAgain);
    }

    private void PressAgainAndAgain() => hand.Sequence()
        .Then(hand.AnimateScale(0.86f).Over(0.08))
        .Then(Ripple)
        .Then(hand.AnimateScale(1).Over(0.14).With(Ease.OutBack))
        .Wait(0.3)
        .Then(hand.AnimateOffset(Lifted).Over(0.39).With(Ease.InOutQuad))
        .Then(hand.AnimateOffset(Vector2.Zero).Over(0.39).With(Ease.InOutQuad))
        .Repeat();

    private void Ripple()
    {
        ripple.AnimateScale(1.4f).From(new Vector3(0.5f)).Over(0.45);
        ripple.AnimateAlpha(0).From(0.8f).Over(0.45);
    }
}
