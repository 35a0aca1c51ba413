using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Services;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Returning;

public sealed class VipBonusOptions : WindowOptions
{
    /// <summary>How the player has come to the guest, for the reports.</summary>
    public RVParameter RvOpenParameter { get; init; }

    /// <summary>Called when the player sees the offer.</summary>
    public Action? Heard { get; init; }
}

/// <summary>
/// What a guest offers. The player answers once; if anything else takes the offer from his eyes, he has declined. In any
/// case the guest leaves then.
/// </summary>
public sealed class VIPBonusPopUp : BaseOptionsWindow<VipBonusOptions>, IWindow
{
    private const float PictureWidth = 720;
    private const float PictureEdge = 7;

    /// <summary>Its skids are hidden, so that it seems to rest there.</summary>
    private static readonly Vector2 BehindSign = new(0, -42);

    private readonly RVButtonView film = new();
    private readonly WindowFrame frame;
    private bool isClosed;

    private VIPBonusPopUp()
    {
        var helicopter = new StandingPicture("helicopter", PictureWidth)
        {
            Edge = PictureEdge, Offset = BehindSign, Content = { new TutorialItemTagView("vip_guest") },
        };
        frame = Deal.Frame(
            this,
            Translate("vip_bonus_title"),
            Deal.Around(
                Icons.Coin,
                (-390, 200, 84, -20),
                (345, 120, 92, 18),
                (-300, 80, 70, 12),
                (300, 400, 60, -14),
                (-400, 410, 56, 22)),
            helicopter);

        // A cross would look as if the guest would wait.
        frame.CanClose = false;
    }

    [Inject] public GuestOffer Offer { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    /// <summary>The guest does not stay for a second look.</summary>
    public override bool ComesBack => false;

    public static Element Create() => new VIPBonusPopUp().frame;

    protected override void Start()
    {
        var reward = Offer.GetRewards();
        var panel = TutorialService.CurrentTutorialId == ShaftwellTutorials.VipBonus ? VIPBonusPopUpButtonsPanel.VIPBonusPopUpButtonsFreePanel
            : Offer.TbpuEnable ? VIPBonusPopUpButtonsPanel.VIPBonusPopUpButtonsTBPUPanel
            : VIPBonusPopUpButtonsPanel.VIPBonusPopUpButtonsRVPanel;
        var answer = new CandyButton
        {
            Text = Translate(panel.Text),
            Tone = panel.HasFilm ? Tones.Blue : Tones.Green,
            Size = panel.HasFilm ? new Vector2(310, 160) : new Vector2(600, 180),
            Style = panel.HasFilm ? Letters.Button : Letters.Answer,
            Clicked = () => Answer(panel.Pays ? reward : 0, panel.Result),
        };
        answer.Add(new TutorialItemTagView("claim_reward_btn"));
        var buttons = Deal.Buttons(answer);
        frame.Content.Add(new Message(Translate(panel.HasFilm && Advice.IsTooLate ? "shop_coins_hint" : panel.Message)));
        var gift = new Card
        {
            Box = Boxes.GoldenCard, Along = Placing.Middle, Content = { new Label(Localization.Coins(reward)) { Style = Letters.Title with { Size = 120 } } },
        };
        gift.Add(new TutorialItemTagView("vip_gift"));
        frame.Add(new TutorialItemTagView("vip_sheet"));
        frame.Content.Add(gift);
        frame.Content.Add(buttons);

        if (panel.HasFilm)
        {
            AddFilm(buttons, reward);
        }

        Follow(CompleteHideEvent, Displaced);
        GivenOptions?.Heard?.Invoke();
    }

    private void AddFilm(Row buttons, double reward)
    {
        var button = Deal.Film(Translate("claim_button"), film);
        button.Width = 460;

        if (Offer.TbpuEnable)
        {
            var times = Offer.TbpuMultiplier;
            reward *= times;
            button.Text = Translate("claim_times_button", times);
            button.Note = Localization.Coins(reward);
        }

        buttons.Add(button);
        film.SetPlacement(RVPlacement.rewarded_vip, GivenOptions?.RvOpenParameter ?? RVParameter.None);
        film.OnClaim.Add(passed => Answer(passed ? reward : 0, PopUpResult.RV));
    }

    private void Answer(double reward, PopUpResult result)
    {
        // The tap that opened it may have been a double one.
        if (IsWindowInitialized)
        {
            Close(result, reward);
        }
    }

    /// <summary>Whoever watches the film has not declined.</summary>
    private void Displaced()
    {
        if (!film.IsWaiting)
        {
            Close(PopUpResult.Cancel);
        }
    }

    private void Close(PopUpResult result, double reward = 0)
    {
        if (isClosed)
        {
            return;
        }

        isClosed = true;

        if (reward > 0)
        {
            Offer.ClaimReward(reward);
        }

        Hide();
        Offer.PopUpClosed(result);
    }
}
