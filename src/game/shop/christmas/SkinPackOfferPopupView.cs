using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Sells the site's Christmas look: a view of the mine in snow, and below it all that comes with it.</summary>
public sealed class SkinPackOfferPopupView : BaseWindow, ISkinPackPriceView, IWindow
{
    /// <summary>Of the part of the screen that the goods need.</summary>
    private const float FootHeight = 700;

    private const float DuskHeight = 460;

    private static readonly Colour Night = 0x182560;

    public StruckPrice OldPrice { get; } = new("", Letters.Button with { Size = 72 });

    public CandyButton BuyButton { get; } = new()
    {
        Size = new Vector2(600, 176), Style = Letters.Price, IsMain = true,
    };

    public Flag DiscountFlag { get; } = new()
    {
        Height = 124, Style = Letters.Bright with { Size = 80 }, Offset = new Vector2(-360, 96), Pivot = new Vector2(0.5f),
    };

    public static Element Create()
    {
        var popup = new SkinPackOfferPopupView();
        var close = new CloseButton { Offset = new Vector2(-78, -92) };
        popup.CloseButton = close.Control;
        return new CanvasLayer(nameof(SkinPackOfferPopupView))
        {
            Order = WindowStage.CoverOrder,
            Content =
            {
                popup,
                new Fill { Tint = Night, Anchor = Anchor.Fill },
                MakeView(),
                new Snowfall(110, size: 30, seconds: 8),
                new TitleSign
                {
                    Text = Translate("xmas_offer_name_for_bundle"), Icon = Icons.XmasTree, Tone = Tones.Red,
                    Anchor = Anchor.Top, Offset = new Vector2(0, -46), Size = new Vector2(750, 138),
                },
                new Chip
                {
                    Height = 70, Style = Letters.Bright with { Size = 48 }, Icon = Icons.Clock,
                    Anchor = Anchor.Top, Offset = new Vector2(0, -204), Content = { new TimerView() },
                },
                close,
                new Column
                {
                    Anchor = Anchor.Bottom, Offset = new Vector2(0, 24), Width = 1000, Spacing = 14,
                    Content = { popup.MakeGoods(), Deal.Buttons(popup.OldPrice, popup.BuyButton) },
                },
            },
        };
    }

    /// <summary>The mine, which sinks into the night above the goods.</summary>
    private static Element MakeView() => new()
    {
        Anchor = Anchor.Fill,
        Inset = new Edges(0, 0, 0, FootHeight),
        ClipsChildren = true,
        Content =
        {
            // Its round corners lie beyond the screen.
            new Photo { Sprite = new Sprite("places", "christmas"), Anchor = Anchor.Fill, Inset = -50 },
            new Graphic
            {
                Look = new BoxLook { Radius = 0, Face = new Fade(Night.WithAlpha(0), Night) },
                Anchor = Anchor.AcrossBottom, Height = DuskHeight, Offset = new Vector2(0, -4), TakesTaps = false,
            },
        },
    };

    private WindowFrame MakeGoods()
    {
        var goods = new WindowFrame
        {
            Sign = { Active = false },
            CanClose = false,
            Width = 1000,
            Margin = new Edges(24, 20, 24, 26),
            Behind = { DiscountFlag },
        };
        goods.Content.Add(new Label(Translate("xmas_offer_description")) { Style = Letters.Name });
        goods.Content.Add(new Grid
        {
            Columns = 2, Cell = new Vector2(0, 166), Spacing = new Vector2(16, 14), Content = { new SkinPackRewardsView() },
        });
        return goods;
    }
}
