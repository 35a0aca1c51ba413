using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>The badge of a new rank leaps from its point of the road towards the player, and lands in the middle of the feast.</summary>
internal static class BadgeLeap
{
    /// <summary>To the top of the feast.</summary>
    public const double SecondsUp = 0.35;

    private const double FallSeconds = 0.28;

    /// <summary>The square around it where it is nearest to the player, seen from the screen's shorter side. The badge leaves its rim free.</summary>
    private const float ScreenShare = 1.12f;

    private static readonly Vector2 Size = new(740);

    /// <summary>Below it there is room for its name.</summary>
    private static readonly Vector2 Middle = new(0, 110);

    /// <summary>Below it there is room for its name and for a chest.</summary>
    private static readonly Vector2 Top = new(0, 620);

    private const float TopScale = 0.5f;

    /// <summary>How large it is there, in front of the light, seen from its own size.</summary>
    private static float NearestScale => ScreenShare * MathF.Min(Host.Current.Canvas.Size.X, Host.Current.Canvas.Size.Y) / Size.Y;

    /// <summary>As it lies in the feast.</summary>
    public static RankBadge CreateBadge() => new() { Size = Size, Offset = Middle };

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
        badge.AnimateOffset(Middle).From(FeastLight.Middle).Over(FallSeconds).With(Ease.InQuad);
        return badge.AnimateScale(1).From(new Vector3(NearestScale)).Over(FallSeconds).With(Ease.InQuad);
    }

    public static void GoUp(RankBadge badge)
    {
        badge.StopAnimations();
        badge.AnimateOffset(Top).Over(SecondsUp).With(Ease.InOutQuad);
        badge.AnimateScale(TopScale).Over(SecondsUp).With(Ease.InOutQuad);
    }
}
