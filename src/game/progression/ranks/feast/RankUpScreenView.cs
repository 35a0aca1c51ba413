using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Progression;

public sealed class RankUpScreenViewOptions : WindowOptions
{
    /// <summary>Seconds before it comes to its end.</summary>
    public int Duration { get; init; } = 3;
}

/// <summary>
/// The feast of a new rank: of its badge, and then of its chest. What the rank brings the player has read before he asked for it. It ends with
/// the new rank itself, under the cover of its light, which goes out over the new site.
/// </summary>
public sealed class RankUpScreenView : BaseOptionsWindow<RankUpScreenViewOptions>, IWindow
{
    /// <summary>Seconds in which all of it has sprung up; from then on a tap leads on.</summary>
    private const double ShortestFeast = 1.3;

    private const double SecondsBetweenBursts = 0.25;
    private const double BeatDuration = 0.06;

    private const double FallSeconds = 0.5;

    /// <summary>Where the name of the rank stands over its chest.</summary>
    private static readonly Vector2 SignAbove = new(0, 400);

    private readonly Element light = new() { Anchor = Anchor.Fill };
    private readonly RankBadge badge = BadgeLeap.CreateBadge();
    private readonly TitleSign sign = new()
    {
        Size = new Vector2(720, 160), Offset = new Vector2(0, -400), Style = Letters.Title with { Size = 108 },
    };

    private readonly Confetti paper = new(90, speed: 3000, weight: 1500) { Offset = FeastLight.Middle };

    /// <summary>Stars burst out from behind the badge for as long as it is near.</summary>
    private readonly Element bursts = new() { Offset = FeastLight.Middle };

    private readonly FeastChest chest = new();
    private readonly Fill flash = new() { Anchor = Anchor.Fill, Alpha = 0, TakesTaps = false };

    private Routine? celebration;
    private bool hasArrived;

    [Inject] public WayToNextRank WayToNextRank { get; set; } = null!;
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
            Content =
            {
                screen,
                screen.light,
                screen.paper,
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

        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-400, 280), (400, 240), (-420, 0), (420, -40)])
        {
            bursts.Add(new StarBurst(14, speed: 2100, weight: 900) { Offset = new Vector2(x, y), PictureSize = 130 });
        }

        BadgeLeap.Fall(badge).Then(Land);
        sign.Scale = Vector3.Zero;
        sign.AnimateScale(1).After(0.4).Over(0.3).With(Ease.OutBack);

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

    private void Land()
    {
        Sounds.RankUp.Play();
        flash.AnimateAlpha(0).From(0.9f).Over(0.35);
        badge.AnimateScale(1).From(new Vector3(1.25f, 0.8f, 1)).Over(0.4).With(Ease.OutBack);
        paper.Burst();
        celebration = StartRoutine(ThrowStars());
    }

    private IEnumerator<Wait> ThrowStars()
    {
        foreach (var burst in bursts.Children.Cast<StarBurst>())
        {
            yield return Wait.Seconds(SecondsBetweenBursts);
            burst.Burst();
            badge.Jump(1.06f, BeatDuration);
            Sounds.Coin.Play();
        }
    }

    private IEnumerator<Wait> DurationTimer(int seconds, bool bringsChest)
    {
        yield return Wait.Seconds(Math.Min(ShortestFeast, seconds));

        if (bringsChest)
        {
            BringChest();

            // It is his, however long he looks at it.
            yield return Wait.Until(HasTapped);
            CompleteAnimationHandler();
            yield return Wait.Seconds(FallSeconds);
        }
        else
        {
            yield return Wait.Seconds(seconds - ShortestFeast, unless: HasTapped);
        }

        hasArrived = true;

        // Without a chest the badge shines until the new land is there.
        WayToNextRank.Arrive(bringsChest ? chest.Render : new Element { Anchor = Anchor.Fill, Content = { badge, sign } });

        static bool HasTapped() => Host.Current.Input.HasTapped;
    }

    /// <summary>The badge rises to make room for it.</summary>
    private void BringChest()
    {
        celebration?.Stop();
        BadgeLeap.GoUp(badge);
        sign.AnimateOffset(SignAbove).Over(BadgeLeap.SecondsUp).With(Ease.InOutQuad);
        chest.Appear(BadgeLeap.SecondsUp);
    }

    private void CompleteAnimationHandler()
    {
        chest.Answer();
        badge.AnimateScale(0).Over(FallSeconds).With(Ease.InBack);
        sign.AnimateScale(0).Over(FallSeconds).With(Ease.InBack);
    }
}
