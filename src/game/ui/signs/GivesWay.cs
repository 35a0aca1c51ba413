using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Ui;

/// <summary>
/// Keeps signs over the site from hiding each other: what always stands there fades while news is to be read, and arrows
/// move aside for plates. It belongs to what a <see cref="WorldPin"/> holds.
/// </summary>
public sealed class GivesWay(SignRank rank) : Component, IUpdate
{
    private const double FadeSeconds = 0.15;

    /// <summary>How quickly an arrow moves aside: it has gone most of its way after a tenth of a second.</summary>
    private const float Haste = 14;

    private static readonly PerHost<List<GivesWay>> All = new(static () => []);

    /// <summary>News that has faded so far has been read.</summary>
    private const float Readable = 0.6f;

    private Area area;
    private bool isHidden;

    /// <summary>How much more room it needs than its box.</summary>
    public Edges Margin { get; init; }

    private SignRank Rank => rank;

    private Element Sign => (Element)SceneObject;

    private WorldPin Pin => (WorldPin)SceneObject.Parent!;

    public void Update()
    {
        area = Rank == SignRank.News && Sign.Alpha < Readable ? default : Measure();

        if (Rank != SignRank.News)
        {
            Hide(MeetsAny(SignRank.News, area));
        }

        if (Rank == SignRank.Arrow)
        {
            Pin.Shift += (WayOut() - Pin.Shift) * (1 - MathF.Exp(-Haste * Host.Current.Clock.Delta));
        }
    }

    protected override void SwitchedOn() => All.Value.Add(this);

    protected override void SwitchedOff()
    {
        All.Value.Remove(this);
        area = default;
    }

    private static bool MeetsAny(SignRank rank, Area area)
    {
        foreach (var other in All.Value)
        {
            if (other.Rank == rank && other.area.Common(area) > 0)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>An arrow counts where it would stand, however it hops and whatever it has made way for.</summary>
    private Area Measure()
    {
        var box = Area.Of(Sign);
        var moved = Rank == SignRank.Arrow ? Pin.Shift + Sign.Offset : Vector2.Zero;
        return new Area(
            box.Low - moved - new Vector2(Margin.Left, Margin.Bottom),
            box.High - moved + new Vector2(Margin.Right, Margin.Top));
    }

    private void Hide(bool value)
    {
        if (isHidden != value)
        {
            isHidden = value;
            Pin.AnimateAlpha(value ? 0 : 1).Over(FadeSeconds);
        }
    }

    /// <summary>The shortest way up or aside to where there is no plate.</summary>
    private Vector2 WayOut()
    {
        if (!MeetsAny(SignRank.Plate, area))
        {
            return Vector2.Zero;
        }

        var shortest = new Vector2(float.MaxValue);

        foreach (var plate in All.Value)
        {
            if (plate.Rank == SignRank.Plate)
            {
                Try(new Vector2(0, plate.area.High.Y - area.Low.Y));
                Try(new Vector2(plate.area.Low.X - area.High.X, 0));
                Try(new Vector2(plate.area.High.X - area.Low.X, 0));
            }
        }

        return shortest;

        void Try(Vector2 way)
        {
            // Rounding must not let it touch what it has just left.
            var step = way + new Vector2(MathF.Sign(way.X), MathF.Sign(way.Y));

            if (step.LengthSquared() < shortest.LengthSquared()
                && !MeetsAny(SignRank.Plate, new Area(area.Low + step, area.High + step)))
            {
                shortest = step;
            }
        }
    }
}
