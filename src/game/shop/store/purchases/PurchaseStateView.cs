using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>How a purchase has ended.</summary>
public sealed class IAPPurchaseStateOptions : WindowOptions
{
    public required bool Success { get; init; }

    /// <summary>What it was, if the game knows it.</summary>
    public ShopItem? Model { get; init; }

    public PurchaseFailureReason Reason { get; init; }
}

/// <summary>
/// Gives the player what he has paid for, or tells why there is nothing. What is not collected waits: the popup comes
/// back after a lesson, and at the next start.
/// </summary>
public sealed class PurchaseStateView : BaseOptionsWindow<IAPPurchaseStateOptions>, IWindow
{
    private static readonly Vector2 Middle = new(0, 230);

    private readonly Rays rays = new() { Offset = Middle, Active = false };
    private readonly Confetti confetti = new(60) { Offset = Middle };
    private readonly Image picture = new()
    {
        Size = new Vector2(400), Pivot = new Vector2(0.5f, 0), Offset = new Vector2(0, 20),
    };

    private readonly WindowFrame frame;

    private PurchaseStateView() => frame = new WindowFrame
    {
        View = this,
        CanClose = false,
        IsPopup = true,
        Offset = new Vector2(0, -190),
        Behind = { rays, picture, confetti },
    };

    /// <summary>Nobody loses by a hasty key what he has paid for.</summary>
    public override bool IsClosable => GivenOptions is { Success: false };

    public static Element Create() => new PurchaseStateView().frame;

    protected override void Start()
    {
        var outcome = Outcome.Of(GivenOptions);
        frame.Title = Translate(outcome.Text + "_title");
        frame.Sign.Tone = outcome.Sign;
        picture.Sprite = outcome.Picture ?? GivenOptions?.Model?.Icon;
        picture.Content.Add(outcome.Mark());
        rays.Active = outcome.IsSuccess;
        frame.Content.Add(new Message(Translate(outcome.Text + (outcome.IsSuccess ? "_desc" : "_description"))));
        frame.Content.Add(Deal.Buttons(new CandyButton
        {
            Text = Translate(outcome.IsSuccess ? "purchase_success_button" : "vip_bonus_button_ok"),
            Tone = outcome.IsSuccess ? Tones.Green : Tones.Blue,
            Size = outcome.IsSuccess ? new Vector2(600, 184) : new Vector2(420, 150),
            Style = Letters.Answer,
            Clicked = Answer,
        }));

        if (outcome.IsSuccess)
        {
            confetti.Burst();
        }
    }

    private void Answer()
    {
        if (!IsWindowInitialized)
        {
            return;
        }

        Hide();

        if (GivenOptions is { Success: true, Model: { } item })
        {
            item.Collect();
        }
    }

    /// <summary>What is said of it.</summary>
    /// <param name="Text">How its texts begin.</param>
    /// <param name="Sign">The colour of the title.</param>
    /// <param name="Mark">Lies on the picture.</param>
    /// <param name="Picture">Without one it is that of the product.</param>
    private sealed record Outcome(string Text, Tone Sign, Func<Element> Mark, Sprite? Picture = null)
    {
        private static readonly Outcome Success = new("purchase_success", Tones.Yellow, () => Round(Icons.Check, Tones.Green));
        private static readonly Outcome Cancelled =
            new("shop_purchase_cancelled", Tones.Blue, () => Round(Icons.Close, Tones.Grey));

        private static readonly Outcome NoConnection =
            new("shop_poor_connection", Tones.Blue, () => new Element(), Icons.NoNetwork);

        private static readonly Outcome Failure = new("shop_wrong", Tones.Red, () => new Image
        {
            Sprite = Icons.Warning, Size = new Vector2(190), Offset = MarkPlace,
        });

        private static Vector2 MarkPlace => new(175, -84);

        public bool IsSuccess => this == Success;

        public static Outcome Of(IAPPurchaseStateOptions? options) => options switch
        {
            { Success: true } => Success,
            { Reason: PurchaseFailureReason.UserCancelled } => Cancelled,
            null or { Reason: PurchaseFailureReason.Unknown } => NoConnection,
            _ => Failure,
        };

        private static RoundMark Round(Sprite icon, Tone tone) =>
            new(150, 0.6f) { Icon = icon, Tone = tone, Offset = MarkPlace };
    }
}
