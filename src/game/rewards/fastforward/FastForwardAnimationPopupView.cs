using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>
/// Lets the player watch the coins of a fast-forward come. They are his already; the counter on the screen follows when
/// he leaves.
/// </summary>
public sealed class FastForwardAnimationPopupView : BaseOptionsWindow<FastForwardPopupOptions>, IWindow
{
    private const double RealSecondsToWait = 3;
    private const int CircleCount = 10;

    private static readonly Vector2 Middle = new(0, 160);

    private static readonly Vector2 EarnedMiddle = new(0, 10);

    private readonly Element whirl = new()
    {
        Offset = Middle, Content = { new Whirl(2300), new Whirl(1100) },
    };

    private readonly Image clock = new() { Size = new Vector2(380), Offset = Middle - EarnedMiddle };
    private readonly Rays rays = new(0xFFC9FF, 0xFFB070) { Offset = Middle, Alpha = 0 };
    private readonly CoinHeap heap = new() { Offset = new Vector2(0, -65), Scale = Vector3.Zero };
    private readonly Confetti paper = new(60) { Offset = Middle };
    private readonly Label earned = new() { Style = Letters.Hero with { Size = 140 } };
    private readonly Label hint = new()
    {
        Style = Letters.Bright with { Size = 48, Colour = 0xE9DCFF }, Offset = new Vector2(0, -530),
    };

    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public AddUiCurrencySignal AddUiCurrencySignal { get; set; } = null!;

    /// <summary>Raised once, when all coins have come.</summary>
    public Event OnFastForwardCompleteEvent { get; } = new();

    public CandyButton ClaimButton { get; } = new()
    {
        Text = Translate("claim_button"),
        Style = Letters.Button with { Size = 84 },
        Size = new Vector2(540, 190),
        Offset = new Vector2(0, -620),
        Active = false,
        IsMain = true,
    };

    /// <summary>What he has got: the time that is over, a heap of coins, and how many they are.</summary>
    public Element Earned { get; } = new() { Size = new Vector2(900), Offset = EarnedMiddle };

    /// <summary>He leaves with his coins.</summary>
    public override bool IsClosable => false;

    public override bool HasShade => false;

    public static Element Create()
    {
        var popup = new FastForwardAnimationPopupView();
        popup.Earned.Add(popup.clock);
        popup.Earned.Add(popup.heap);
        popup.Earned.Add(new Graphic
        {
            Look = Boxes.Plate with { Radius = 70 }, Anchor = Anchor.AcrossBottom, Height = 230, Content = { popup.earned },
        });
        return new Element("FastForwardAnimationPopupView")
        {
            Anchor = Anchor.Fill,
            Content =
            {
                popup,
                new Graphic { Anchor = Anchor.Fill, Look = TreasureSky.Night },
                popup.rays,
                popup.whirl,
                new TitleSign
                {
                    Text = Translate("Fast_Forwards_title"), Tone = Tones.Purple,
                    Size = new Vector2(700, 124), Offset = new Vector2(0, 630),
                },
                popup.Earned,
                popup.paper,
                popup.hint,
                popup.ClaimButton,
            },
        };
    }

    public override Animation ShowAnimation() => Element.AnimateAlpha(1).From(0).Over(0.2);

    /// <summary>However he leaves, the counter then shows what he has.</summary>
    public override Animation HideAnimation()
    {
        AddUiCurrencySignal.Dispatch(CurrencyType.Soft, PlayerModel.Coins, true);
        RewardCoinsAnimator.Live?.Play();
        Sounds.CoinRain.Play();
        return Element.AnimateAlpha(0).Over(0.2);
    }

    protected override void Start()
    {
        if (GivenOptions is not { } options)
        {
            CompleteShowEvent.AddOnce(Hide);
            return;
        }

        clock.Sprite = options.Data.Image;
        hint.Text = Translate("fast_forward_running");
        CircleCoins();
        Show(0);
        whirl.AnimateTurn(Vector3.UnitZ, (float)(-360 * RealSecondsToWait)).Over(RealSecondsToWait + 3);
        earned.Animate("coins", () => 0d, Show, options.Earnings)
            .After(0.15).Over(RealSecondsToWait).With(Ease.InQuad).Then(Complete);
        ClaimButton.Control.Clicked.Add(Hide);
    }

    private void CircleCoins()
    {
        for (var i = 0; i < CircleCount; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / CircleCount);
            whirl.Add(new Image
            {
                Sprite = i % 3 == 2 ? Icons.GoldBar : Icons.Coin,
                Size = new Vector2(92 - (i % 3 * 10)),
                Offset = (300 + (i % 3 * 70)) * new Vector2(cos, sin),
            });
        }
    }

    private void Show(double coins) => earned.Text = Localization.Coins(coins);

    private void Complete()
    {
        whirl.AnimateScale(0).Over(1).With(Ease.Linear);
        rays.AnimateAlpha(0.6f).Over(0.5);
        hint.AnimateAlpha(0).Over(0.15);
        clock.AnimateOffset(clock.Offset + new Vector2(0, 160)).Over(0.35).With(Ease.OutBack);
        clock.AnimateScale(0.72f).Over(0.35);
        heap.AnimateScale(1).Over(0.45).With(Ease.OutBack);
        paper.Burst();
        Sounds.Claim.Play();
        ClaimButton.Active = true;
        ClaimButton.AnimateScale(1).From(Vector3.Zero).Over(0.35).With(Ease.OutBack);
        OnFastForwardCompleteEvent.Raise();
        OnFastForwardCompleteEvent.Clear();
    }
}
