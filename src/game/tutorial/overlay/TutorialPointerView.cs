using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>
/// The finger that shows the player where to tap. It comes from the middle of the screen and then presses again and again.
/// Its own place is the tip of the finger.
/// </summary>
public sealed class TutorialPointerView : Element
{
    private const float HandSize = 224;
    private const float HandTurn = 24;

    /// <summary>From the tip of the finger to the other end of the hand.</summary>
    private static readonly Vector2 Reach = new(190, -200);

    /// <summary>Beside the middle of its target, so that it does not hide it.</summary>
    private static readonly Vector2 Beside = new(24, -28);

    private static readonly Vector2 Lifted = new(40, -48);

    private readonly Image hand = new()
    {
        Sprite = Icons.Hand,
        Size = new Vector2(HandSize),
        Pivot = new Vector2(0.445f, 0.93f),
        Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(HandTurn)),
    };

    private readonly Halo ripple = new() { Size = new Vector2(70), Alpha = 0 };
    private SceneObject? target;
    private Vector2 offset;

    public TutorialPointerView()
    {
        Active = false;
        LetsTapsThrough = true;
        Add(ripple);
        Add(hand);
    }

    /// <summary>Whether it turns round where it would leave the screen.</summary>
    public bool AdjustOrientation { get; set; } = true;

    /// <summary>What it covers of the screen.</summary>
    public Area Area
    {
        get
        {
            var end = Offset + Reach * new Vector2(Scale.X, Scale.Y);
            return new Area(Offset, Offset).With(new Area(end, end));
        }
    }

    /// <param name="target">What it points at.</param>
    /// <param name="offset">From the middle of that, in units of the canvas.</param>
    /// <param name="delay">Seconds before it comes.</param>
    public void Show(SceneObject target, Vector2 offset, double delay = 0)
    {
        var isThere = Active && this.target == target;
        this.target = target;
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
        target = null;
        hand.StopAnimations();
        ripple.StopAnimations();
        ripple.Alpha = 0;
    }

    /// <summary>Stays on its target, which may move.</summary>
    public void UpdatePosition()
    {
        if (target is not { IsDestroyed: false })
        {
            return;
        }

        var middle = Area.Of(target).Centre;
        var end = middle + offset + Reach;
        var edge = Host.Current.Canvas.Size / 2;
        var turn = new Vector2(
            AdjustOrientation && end.X > edge.X ? -1 : 1,
            AdjustOrientation && end.Y < -edge.Y ? -1 : 1);
        Offset = middle + offset * turn;
        Scale = new Vector3(turn, 1);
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
