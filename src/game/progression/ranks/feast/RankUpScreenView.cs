using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Progression;

public sealed class RankUpScreenViewOptions : WindowOptions
{
    /// <summary>Seconds before it comes to its end.</summary>
    public int Duration { get; init; } = 3;
}

/// <summary>The feast of a new rank. It ends with the new rank itself, under the cover of its light, which goes out over the new site.</summary>
public sealed class RankUpScreenView : BaseOptionsWindow<RankUpScreenViewOptions>, IWindow
{
    /// <summary>Seconds in which all of it has sprung up; from then on a tap leads on.</summary>
    private const double ShortestFeast = 1.3;

    private const double SecondsBetweenBursts = 0.6;
    private const double BeatDuration = 0.12;

    private const double FallSeconds = 0.5;

    private readonly Element light = new() { Anchor = Anchor.Fill };
    private readonly RankBadge badge = BadgeLeap.CreateBadge();
    private readonly TitleSign sign = new()
    {
        Size = new Vector2(720, 160), Offset = new Vector2(0, 400), Style = Letters.Title with { Size = 108 },
    };

    /// <summary>In the middle of the light.</summary>
    private readonly Column news = new() { Pivot = new Vector2(0.5f, 1), Offset = new Vector2(0, 300), Width = 960, Spacing = 24 };

    private readonly Confetti paper = new(90, speed: 3000, weight: 1500) { Offset = FeastLight.Middle };

    /// <summary>Stars burst out of the corners of the picture of what is new, until the feast comes to its end.</summary>
    private readonly Element bursts = new() { Offset = FeastLight.Middle };

    private readonly FeastChest chest;
    private readonly Fill flash = new() { Anchor = Anchor.Fill, Alpha = 0, TakesTaps = false };

    private Routine? celebration;
    private bool hasArrived;

    private RankUpScreenView() => chest = new FeastChest(news);

    [Inject] public WayToNextRank WayToNextRank { get; set; } = null!;
    [Inject] public PrestigeUnlocksModel PrestigeUnlocksModel { get; set; } = null!;
    [Inject] public IRankBoosts RankBoosts { get; set; } = null!;
    [Inject] public RankStart RankStart { get; set; } = null!;
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;

    /// <summary>The new rank has been earned; there is no way back.</summary>
    public override bool IsClosable => false;

    public override bool HasShade => false;

    public static Element Create()
    {
        var screen = new RankUpScreenView();
        return new CanvasLayer("RankUpScreenView")
        {
            Order = WindowStage.CoverOrder,
            AppearsWhole = true,
            Content =
            {
                screen,
                screen.light,
                screen.paper,
                screen.news,
                screen.bursts,
                screen.badge,
                screen.chest,
                screen.sign,
                screen.flash,
            },
        };
    }

    public override Animation HideAnimation() => Element.AnimateAlpha(0).Over(0);

    protected override void Start()
    {
        var nextPlayerRank = PlayerModel.Level + 1;
        light.Add(new FeastLight(nextPlayerRank));
        badge.Rank = nextPlayerRank;
        sign.Text = Translate("prestige_level", nextPlayerRank);

        if (PrestigeUnlocksModel.IsUnlockAvailable(nextPlayerRank))
        {
            news.Add(new RankNews(PrestigeUnlocksModel, nextPlayerRank, height: 600));
        }

        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-400, 280), (400, 240), (-420, 0), (420, -40)])
        {
            bursts.Add(new StarBurst(14, speed: 2100, weight: 900) { Offset = new Vector2(x, y), PictureSize = 130 });
        }

        news.Add(RankBoosts.Find(nextPlayerRank) is { } boost ? new RankPrize(boost) : new RankPurse(RankStart));
        BadgeLeap.Fall(badge).Then(Land);
        Pop(sign, 0.4);
        Pop(news, 0.6);

        StartRoutine(DurationTimer(
            (GivenOptions ?? new RankUpScreenViewOptions()).Duration, SwitchPrestigeCommand.BringsChest(nextPlayerRank)));
    }

    protected override void Destroyed()
    {
        if (!hasArrived)
        {
            WayToNextRank.TurnBack();
        }
    }

    private static void Pop(Element part, double after)
    {
        part.Scale = Vector3.Zero;
        part.AnimateScale(1).After(after).Over(0.3).With(Ease.OutBack);
    }

    private void Land()
    {
        Sounds.RankUp.Play();
        flash.AnimateAlpha(0).From(0.9f).Over(0.35);
        badge.AnimateScale(BadgeLeap.RestingScale).From(BadgeLeap.RestingScale * new Vector3(1.25f, 0.8f, 1)).Over(0.4).With(Ease.OutBack);
        paper.Burst();
        celebration = StartRoutine(ThrowNews());
    }

    private IEnumerator<Wait> ThrowNews()
    {
        foreach (var burst in bursts.Children.Cast<StarBurst>())
        {
            yield return Wait.Seconds(SecondsBetweenBursts);
            burst.Burst();
            news.Jump(1.03f, BeatDuration);
            Sounds.Coin.Play();
        }
    }

    private IEnumerator<Wait> DurationTimer(int seconds, bool bringsChest)
    {
        yield return Wait.Seconds(Math.Min(ShortestFeast, seconds));
        yield return Wait.Seconds(seconds - ShortestFeast, unless: HasTapped);

        if (bringsChest)
        {
            if (!HasTapped())
            {
                // What is new would leap back into its way.
                celebration?.Stop();
                chest.Appear();
                Follow(Host.Current.Screen.Resized, chest.TakePlace);

                // It is his, however long he looks at it.
                yield return Wait.Until(HasTapped);
            }

            CompleteAnimationHandler();
            yield return Wait.Seconds(FallSeconds);
        }

        hasArrived = true;

        // Without a chest all of it shines until the new land is there.
        WayToNextRank.Arrive(bringsChest ? chest.Render : new Element { Anchor = Anchor.Fill, Content = { badge, sign, news } });

        static bool HasTapped() => Host.Current.Input.HasTapped;
    }

    /// <summary>The chest comes to where it opens. It answers the tap that has asked for it.</summary>
    private void CompleteAnimationHandler()
    {
        celebration?.Stop();
        chest.ComeToOpen(FallSeconds);
        badge.AnimateScale(0).Over(FallSeconds).With(Ease.InBack);
        sign.AnimateScale(0).Over(FallSeconds).With(Ease.InBack);
        news.AnimateScale(0).Over(FallSeconds).With(Ease.InBack);
    }
}
