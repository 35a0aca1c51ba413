using System.Numerics;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>The badge of a new rank leaps from its point of the road towards the player, and lands in the middle of the feast.</summary>
internal static class BadgeLeap
{
    private const double FallSeconds = 0.28;

    /// <summary>How large it is where it is nearest to the player, seen from its size in the feast.</summary>
    private const float Nearest = 2.6f;

    /// <summary>As it lies in the feast.</summary>
    public static RankBadge CreateBadge() => new() { Size = new Vector2(740), Offset = FeastLight.Middle };

    /// <param name="badge">Is not seen before.</param>
    /// <param name="place">Of its point, in the world of the canvas.</param>
    /// <param name="width">How wide it is there.</param>
    /// <param name="seconds">Until it is nearest to the player.</param>
    public static Sequence Rise(RankBadge badge, Vector3 place, float width, double seconds)
    {
        badge.Active = true;
        badge.WorldPosition = place;
        return badge.Sequence()
            .Then(badge.AnimateOffset(FeastLight.Middle).Over(seconds).With(Ease.InOutQuad))
            .And(badge.AnimateScale(Nearest).From(new Vector3(width / badge.Size.X)).Over(seconds).With(Ease.InCubic));
    }

    public static Animation Fall(RankBadge badge) =>
        badge.AnimateScale(1).From(new Vector3(Nearest)).Over(FallSeconds).With(Ease.InQuad);
}
