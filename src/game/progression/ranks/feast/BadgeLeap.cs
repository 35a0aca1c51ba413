using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>The badge of a new rank leaps from its point of the road towards the player, and lands at the top of the feast.</summary>
internal static class BadgeLeap
{
    /// <summary>Its scale in the feast: it is painted for the moment in which it is nearest.</summary>
    public const float RestingScale = 0.5f;

    private const double FallSeconds = 0.28;

    /// <summary>The square around it where it is nearest to the player, seen from the screen's shorter side. The badge leaves its rim free.</summary>
    private const float ScreenShare = 1.12f;

    private static readonly Vector2 Size = new(740);

    /// <summary>Below it there is room for its name and for what is new.</summary>
    private static readonly Vector2 Top = new(0, 620);

    /// <summary>How large it is there, in front of the light, seen from its own size.</summary>
    private static float NearestScale => ScreenShare * MathF.Min(Host.Current.Canvas.Size.X, Host.Current.Canvas.Size.Y) / Size.Y;

    /// <summary>As it lies in the feast.</summary>
    public static RankBadge CreateBadge() => new() { Size = Size, Offset = Top };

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
            .And(badge.AnimateScale(NearestScale).From(new Vector3(width / badge.Size.X)).Over(seconds).With(Ease.InCubic));
    }

    public static Animation Fall(RankBadge badge)
    {
        badge.AnimateOffset(Top).From(FeastLight.Middle).Over(FallSeconds).With(Ease.InQuad);
        return badge.AnimateScale(RestingScale).From(new Vector3(NearestScale)).Over(FallSeconds).With(Ease.InQuad);
    }
}
