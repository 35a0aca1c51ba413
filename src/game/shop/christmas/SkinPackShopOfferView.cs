using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>The tile of the shop that leads to the Christmas look.</summary>
public sealed class SkinPackShopOfferView : View, ISkinPackPriceView
{
    /// <summary>Of the tile, where there is no room for a higher one.</summary>
    public const float Height = 312;

    /// <summary>Whoever taps the picture means the button.</summary>
    private readonly SWUIButton tile = new() { ClickSound = null };

    public StruckPrice OldPrice { get; } = new("", Letters.Button with { Size = 48 });

    public CandyButton BuyButton { get; } = new()
    {
        Tone = Tones.Yellow, Size = new Vector2(236, 108), Style = Letters.Button with { Size = 46 },
    };

    public Flag DiscountFlag { get; } = new()
    {
        Height = 76, Style = Letters.Bright with { Size = 46 },
        Anchor = Anchor.TopLeft, Pivot = new Vector2(0.5f), Offset = new Vector2(94, -18),
    };

    public static Element Create()
    {
        var view = new SkinPackShopOfferView();
        view.tile.Clicked.Add(view.BuyButton.Control.Click);
        return new Photo
        {
            Sprite = new Sprite("places", "christmas-tile"),
            Height = Height,
            TakesTaps = true,
            Content =
            {
                view,
                view.tile,
                view.DiscountFlag,
                new Column
                {
                    Anchor = Anchor.TopRight, Offset = new Vector2(-26, -22), Spacing = 14, Across = Placing.End,
                    Content =
                    {
                        new Label(Localization.GetTranslation("xmas_offer_name_for_bundle"))
                        {
                            Style = Letters.Bright with { Size = 56 },
                        },
                        new Chip
                        {
                            Height = 54, Style = Letters.Bright with { Size = 36 }, Icon = Icons.Clock,
                            Content = { new TimerView { IsAdaptive = true } },
                        },
                    },
                },
                new Row
                {
                    Anchor = Anchor.BottomRight, Offset = new Vector2(-26, 26), Spacing = 24,
                    Content = { view.OldPrice, view.BuyButton },
                },
            },
        };
    }

    public void Deactivate() => SceneObject.Active = false;
}
