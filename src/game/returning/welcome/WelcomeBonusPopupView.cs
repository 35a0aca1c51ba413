using Shaftwell.Core;
using Shaftwell.Rewards;
using Shaftwell.Services;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Models;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Returning;

/// <summary>
/// Greets a player who comes back with what his site has earned, and offers more of it for a video. However he leaves, he
/// is paid.
/// </summary>
public sealed class WelcomeBonusPopupView : BaseWindow, IPauseHandler, IWindow
{
    /// <summary>Seconds until the popup has opened; what counts before that is not seen.</summary>
    private const double CountDelay = 0.3;

    private const double CountDuration = 0.5;
    private const double ButtonDuration = 0.5;

    private readonly Label absentTimeText = new() { Style = Letters.Name, Align = Placing.Start, Share = 1 };
    private readonly Label timeLimit = new() { Style = Letters.Value with { Size = 38 }, Align = Placing.End };
    private readonly ProgressbarSliced time = new() { Height = 36 };
    private readonly Label timeLimitLongText = new()
    {
        Style = Letters.Sentence, Align = Placing.Start, IsSentence = true, Share = 1,
    };

    private readonly Row timeLimitHint;
    private readonly Label rewardText = new() { Style = Letters.Hero };
    private readonly RVButtonView film = new();
    private readonly VideoButton claimButton;
    private readonly Row[] choices;

    private bool isAsked;
    private bool isPaid;

    private WelcomeBonusPopupView()
    {
        timeLimitHint = new Row
        {
            Spacing = 20, Content = { new Image { Sprite = Icons.Info, Size = new Vector2(66) }, timeLimitLongText },
        };
        claimButton = Deal.Film(Translate("welcomeback_times_button", WelcomeBonusService.RewardMultiplier), film);
        choices = [Deal.Buttons(claimButton), Deal.Buttons(CollectButton)];
    }

    [Inject] public WelcomeBonusService WelcomeBonus { get; set; } = null!;
    [Inject] public ITriggerService TriggerService { get; set; } = null!;

    /// <summary>Closes the popup, which pays.</summary>
    public CandyButton CollectButton { get; } = new()
    {
        Tone = Tones.Blue, Icon = Icons.Coin, Text = Translate("welcomeback_collect_button"), Size = new Vector2(460, 116),
    };

    /// <summary>While he watches the video, the popup waits for him.</summary>
    public override bool IsClosable => !isAsked;

    public static Element Create()
    {
        var view = new WelcomeBonusPopupView();
        var frame = Deal.Frame(view, Translate("welcomeback_title"), Hero());
        frame.CanClose = false;
        view.CloseButton = view.CollectButton.Control;
        frame.Content.Add(new Row { Content = { view.absentTimeText, view.timeLimit } });
        frame.Content.Add(view.time);
        frame.Content.Add(view.timeLimitHint);
        frame.Content.Add(new Card { Box = Boxes.GoldenCard, Along = Placing.Middle, Height = 190, Content = { view.rewardText } });
        Array.ForEach(view.choices, frame.Content.Add);
        return frame;
    }

    /// <summary>
    /// He leaves the game for a while: that is no way to lose money, either. A popup that just appears can't close yet, and waits for him.
    /// </summary>
    public void PauseChanged(bool paused)
    {
        if (paused && !isAsked && IsWindowInitialized)
        {
            CloseLogic();
            Hide();
        }
    }

    protected override void Start()
    {
        UiRefreshViewTexts();
        film.SetPlacement(RVPlacement.rewarded_offline, RVParameter.Automatically);
        Follow(film.OnButtonClick, ClickedHandler);
        film.OnClaim.Add(ClaimHandler);

        // Before it has gone: another greeting that waits would open then, and promise the same coins again.
        Follow(Leaving, OnCloseButton);
        Follow(WelcomeBonus.RewardCounted, () =>
        {
            UiRefreshViewTexts();
            RewardAnimator(WelcomeBonus.Reward);
        });
        Array.ForEach(choices, static choice => choice.Scale = Vector3.Zero);
        RewardAnimator(WelcomeBonus.Reward);
        SessionEventManager.OnEvent("offline_displayed");
    }

    /// <summary>Boris in what his crew has earned.</summary>
    private static Element Hero() => new()
    {
        Content =
        {
            new CoinHeap { Offset = new Vector2(0, 60) },
            new Image { Sprite = new Sprite("people", "boris"), Size = new Vector2(364), Offset = new Vector2(0, 212) },
            Deal.Around(
                Icons.Coin,
                (-184, 58, 112, -18), (-90, 60, 116, 10), (6, 48, 120, -6), (100, 60, 112, 14), (187, 55, 110, -12)),
            Deal.Around(Icons.GoldBar, (-302, 34, 176, -10), (300, 30, 176, 8)),
            Deal.Around(
                Icons.Coin,
                (-352, 202, 76, -25), (352, 238, 84, 25), (-240, 360, 60, 15), (253, 387, 66, -20), (421, 69, 62, 30),
                (-421, 51, 58, -10)),
        },
    };

    private void UiRefreshViewTexts()
    {
        var absence = WelcomeBonus.AbsenceTimeSeconds;
        var limit = WelcomeBonus.Config.TimeIncomeMaxSeconds;
        absentTimeText.Text = Translate("welcomeback_absence_time", Timer.FormatTime(absence));
        timeLimit.Text = Translate("welcomeback_timelimit", Timer.FormatTime(limit));
        timeLimitLongText.Text = Translate("welcomeback_timelimit_description", Timer.FormatTime(limit));
        timeLimitHint.Active = WelcomeBonus.IsAbsenceTimeOverLimit;
        time.Value = absence / limit;
        time.Tone = WelcomeBonus.IsAbsenceTimeOverLimit ? Tones.Yellow : Tones.Blue;
        claimButton.Note = Localization.Coins(WelcomeBonus.MultipliedReward);
    }

    private void RewardAnimator(double reward)
    {
        // Who has seen the whole sum sees no point in its climbing there.
        Show(0);
        rewardText.Animate("coins", () => 0d, Show, reward)
            .After(CountDelay).Over(CountDuration).With(Ease.InCubic).Then(OfferChoice);
    }

    private void Show(double coins) => rewardText.Text = Localization.Coins(coins);

    /// <summary>Only now, so that no hasty tap gives the larger sum away.</summary>
    private void OfferChoice()
    {
        Sounds.Claim.Play();

        for (var i = 0; i < choices.Length; i++)
        {
            choices[i].AnimateScale(1).After(i * ButtonDuration).Over(ButtonDuration).With(Ease.OutBack);
        }
    }

    private void ClickedHandler() => isAsked = true;

    private void ClaimHandler(bool isWatched)
    {
        Pay(isWatched);
        Hide();
    }

    private void CloseLogic()
    {
        if (!isPaid)
        {
            Pay(multiplied: false);
            SessionEventManager.OnEvent("offline_close");
        }
    }

    private void OnCloseButton()
    {
        // A lesson or a purchase has taken it away. The video pays when it ends, and without one the popup asks again.
        if (!film.IsWaiting && !IsDisplaced)
        {
            CloseLogic();
        }
    }

    private void Pay(bool multiplied)
    {
        isPaid = true;
        WelcomeBonus.PricedSoftCurrencyIncrement(multiplied);
        TriggerService.Track(TriggerType.Trigger, nameof(MissionTriggerKey.WelcomeBonus));
    }
}
