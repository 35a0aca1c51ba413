using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>
/// The round hole in the shade through which the player sees a thing of the world. Through that over a sign he sees the
/// building as well to which it belongs, and its plates.
/// </summary>
public sealed class TutorialUnmaskView : Element
{
    private const double Seconds = 0.2;
    private const double WaySeconds = 0.35;

    /// <summary>Across; what is smaller is hard to see and to tap.</summary>
    private const float LeastSize = 100;

    /// <summary>The size for which its golden lines are painted.</summary>
    private const float PaintedSize = 224;

    /// <summary>How much of a building's box is to be seen: its corners are empty.</summary>
    private const float ShareOfBox = 0.7f;

    private const float Leap = 1.2f;
    private const double LeapSeconds = 0.11;

    private readonly ShadingUI shade;
    private readonly Halo halo = new() { Size = new Vector2(PaintedSize) };

    /// <summary>Lies over what the player is to see or to tap, so that plates and arrows make way for it.</summary>
    private readonly Element clearing = new() { Active = false, Content = { new TakesRoom(SignRank.News) } };

    private SceneObject? companion;
    private float multiplier;
    private float shownSize;
    private float open;

    /// <summary>Where the light comes from, and how much of its way it has gone.</summary>
    private (Area Start, float Share) way = (default, 1);

    public TutorialUnmaskView(ShadingUI shade)
    {
        this.shade = shade;
        halo.Active = false;
        Add(clearing);
        Add(halo);
    }

    /// <summary>What is seen through it; none while it is shut.</summary>
    public SceneObject? Target { get; private set; }

    /// <summary>Where the hole is, or will be when it has opened.</summary>
    public Area Area { get; private set; }

    public bool IsOver(Vector2 canvasPoint) => Vector2.Distance(canvasPoint, Area.Centre) < Area.Size.X / 2;

    /// <summary>Opens over a thing, or moves there from the last one, so that the player's eye follows.</summary>
    /// <param name="target">What shall be seen.</param>
    /// <param name="sizeMultiplier">How much larger than that the hole is.</param>
    /// <param name="seenWithIt">What belongs to it and lies in the same light, if it is no sign over a building.</param>
    public void Show(SceneObject target, float sizeMultiplier, SceneObject? seenWithIt = null)
    {
        multiplier = sizeMultiplier;
        companion = seenWithIt;

        if (Target == target)
        {
            return;
        }

        if (Target == null)
        {
            open = 0;
            AnimateHole(1).Over(Seconds).With(Ease.OutBack);
        }
        else
        {
            way.Start = Area.Around(Offset, new Vector2(shownSize));
            this.Animate("way", () => way.Share, value => way.Share = value, 1).From(0).Over(WaySeconds).With(Ease.InOutQuad);
        }

        Target = target;
        UpdatePosition();
    }

    /// <summary>Shows the player where to look.</summary>
    public void Call()
    {
        if (Target != null)
        {
            AnimateHole(Leap).From(1).Over(LeapSeconds).With(Ease.OutQuad).BackAndForth(2);
        }
    }

    public void Hide()
    {
        if (Target != null)
        {
            Target = null;
            AnimateHole(0).Over(Seconds).With(Ease.InBack);
        }
    }

    /// <summary>Stays over its target, which may move, while the camera may as well.</summary>
    public void UpdatePosition()
    {
        if (Target is { IsDestroyed: false })
        {
            var sight = Area.Of(Target);

            // A vehicle that turns keeps its light: its diagonal hardly changes.
            var size = MathF.Max(LeastSize, multiplier * sight.Size.Length() / 2);

            if ((companion ?? WorldPin.FindTarget(Target)) is { } whole)
            {
                var box = Area.Of(whole);
                sight = SignMap.WithPlates(sight.With(Area.Around(box.Centre, ShareOfBox * box.Size)));
                size = MathF.Max(size, sight.Size.Length());
            }

            Area = Area.Around(sight.Centre, new Vector2(size));
            Offset = Vector2.Lerp(way.Start.Centre, sight.Centre, way.Share);
            shownSize = float.Lerp(way.Start.Size.X, size, way.Share);
            clearing.Size = sight.Size;
        }

        clearing.Active = Target is { IsDestroyed: false } && WorldPin.FindTarget(Target) == null;

        var radius = MathF.Max(0, open * shownSize / 2);
        shade.Open(Offset, radius);
        halo.Active = radius > 0;
        halo.Scale = new Vector3(2 * radius / PaintedSize);
    }

    private ValueAnimation<float> AnimateHole(float to) => this.Animate("hole", () => open, value => open = value, to);
}
