using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// The badge of a rank that has just been won. It comes down over what is seen of the site, in its own light, and then flies to the button that
/// leads to that rank. Nobody has to wait for it: taps go through it.
/// </summary>
internal sealed class WonBadge : CanvasLayer
{
    private const double LongestPainting = 0.3;
    private const double FallSeconds = 0.28;
    private const double ReadSeconds = 1.7;
    private const double BeatSeconds = 0.12;
    private const double FlightSeconds = 0.45;

    /// <summary>How much larger it is at first.</summary>
    private const float Nearest = 4;

    private const float LargestSize = 820;

    /// <summary>Of the shorter side of what is seen of the site, so that there is room for words.</summary>
    private const float ShareOfSite = 0.8f;

    /// <summary>All that rejoices behind it is seen through its rays.</summary>
    private const float Light = 0.5f;

    /// <summary>As good as unseen, but painted.</summary>
    private readonly RankBadge badge = new() { Alpha = 0.01f };

    /// <summary>In some languages they need two lines, which leave the number free.</summary>
    private readonly Label words = new(Localization.GetTranslation("rank_won_title"))
    {
        Pivot = new Vector2(0.5f, 1), Scale = Vector3.Zero,
    };

    private readonly Rays rays = new() { Alpha = 0 };
    private readonly StarBurst stars = new(22, speed: 2300, weight: 900) { PictureSize = 130 };
    private readonly Confetti paper = new(70, speed: 2600, weight: 1500);

    /// <param name="rank">Which one it is.</param>
    /// <param name="site">What the player sees of the site.</param>
    public WonBadge(int rank, Area site)
        : base("Won Badge")
    {
        Order = WindowStage.CounterOrder + 1;
        LetsTapsThrough = true;
        var size = MathF.Min(LargestSize, ShareOfSite * MathF.Min(site.Size.X, site.Size.Y));
        (badge.Rank, badge.Size) = (rank, new Vector2(size));
        words.Style = Letters.Hero with { Size = 0.21f * size };
        (words.Width, words.Offset) = (0.92f * site.Size.X, new Vector2(0, -0.31f * size));
        (stars.Radius, rays.Scale) = (0.4f * size, new Vector3(size / 500));

        // Over prices it would only be in the way.
        var light = new CanvasLayer("Won Light") { Order = Cheer.BackOrder, LetsTapsThrough = true, Content = { rays } };

        // Whatever is said of the site there makes room for it.
        badge.Add(new TakesRoom(SignRank.Button));
        Add(new Element { Offset = site.Centre, Content = { light, paper, stars, badge, words } });
    }

    /// <param name="goal">Finds where it flies to.</param>
    /// <param name="hasRoom">Whether the site is still seen behind it. Otherwise it does not stay.</param>
    public IEnumerator<Wait> Show(Func<SceneObject> goal, Func<bool> hasRoom)
    {
        yield return Wait.Seconds(LongestPainting, unless: () => badge.IsPainted);
        Sounds.RankWon.Play();
        badge.AnimateAlpha(1).Over(FallSeconds / 2);
        yield return Wait.For(badge.AnimateScale(1).From(new Vector3(Nearest)).Over(FallSeconds).With(Ease.InQuad));
        Land();
        yield return Wait.Seconds(ReadSeconds, unless: () => !hasRoom());
        rays.AnimateAlpha(0).Over(FlightSeconds);
        words.AnimateScale(0).Over(FlightSeconds / 2).With(Ease.InBack);
        var place = Area.Of(goal());
        badge.StopAnimations();
        badge.AnimateScale(place.Size.Y / badge.Size.Y).Over(FlightSeconds).With(Ease.InQuad);
        yield return Wait.For(badge.AnimateWorldPosition(new Vector3(place.Centre, 0)).Over(FlightSeconds).With(Ease.InOutQuad));
        Destroy();
    }

    private void Land()
    {
        badge.AnimateScale(1).From(new Vector3(1.3f, 0.75f, 1)).Over(0.4).With(Ease.OutBack)
            .Then(() => badge.Jump(1.07f, BeatSeconds).BackAndForth(6));
        words.AnimateScale(1).After(0.1).Over(0.3).With(Ease.OutBack);
        rays.AnimateAlpha(Light).Over(0.15);
        stars.Burst();
        paper.Burst();
    }
}
