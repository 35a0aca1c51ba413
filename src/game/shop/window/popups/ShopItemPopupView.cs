using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>A popup with a single thing standing on its sign, and the button by which the player gets it.</summary>
public abstract class ShopItemPopupView<T> : BaseOptionsWindow<T>
    where T : WindowOptions
{
    private const float PictureSize = 430;

    private static readonly Vector2 Centre = new(0.5f);

    private readonly Rays rays;
    private readonly CounterPlate balance = new(Icons.Gem) { Anchor = Anchor.TopRight, Offset = new Vector2(-124, -42) };

    /// <param name="light">The colour of the rays behind the thing, if they are not golden.</param>
    protected ShopItemPopupView(Colour? light = null)
    {
        rays = new Rays(light, light) { Offset = new Vector2(0, 190), Alpha = 0 };
        Frame = new WindowFrame
        {
            IsPopup = true,
            Offset = new Vector2(0, -230),
            Behind = { rays },
            Margin = new Edges(38, 84, 38, 34),
        };
    }

    /// <summary>Gets the thing.</summary>
    public PriceButton ItemButton { get; } = new()
    {
        Icon = null, Size = new Vector2(608, 196), Style = Letters.Price, IsMain = true,
    };

    public Image ItemImage { get; } = new()
    {
        Anchor = Anchor.Top, Pivot = Centre, Size = new Vector2(PictureSize), Offset = new Vector2(0, 235), IsInLayout = false,
    };

    /// <summary>On its paper lies what there is to say about the thing.</summary>
    protected WindowFrame Frame { get; }

    /// <summary>The popup with everything around it.</summary>
    protected Element Build()
    {
        CloseButton = Frame.Close.Control;
        balance.Add(new BalanceView(balance));
        Frame.Add(ItemImage);
        AddSparkle(86, new Vector2(280, 350), delay: 0);
        AddSparkle(64, new Vector2(-270, 310), delay: 0.5);
        AddSparkle(54, new Vector2(250, 145), delay: 0.9);
        AddSparkle(48, new Vector2(-240, 110), delay: 0.3);
        return new Element { Anchor = Anchor.Fill, Content = { this, Frame, balance } };
    }

    protected override void Start()
    {
        rays.AnimateAlpha(1).After(0.15).Over(0.3);
        InitPopup();
        Frame.Content.Add(new Row { Along = Placing.Middle, Padding = new Edges(0, 24, 0, 12), Content = { ItemButton } });
        ItemButton.Control.Clicked.Add(Finish);
        IgnoreTaps(0.45);
    }

    /// <summary>Fills the popup from its options.</summary>
    protected abstract void InitPopup();

    /// <summary>Gets the thing, once. The popup leaves then.</summary>
    protected abstract void OnItemClick();

    private void Finish()
    {
        if (CanPressButton)
        {
            ItemButton.Control.Clicked.Remove(Finish);

            // A price that has just been paid shall not turn red, as if it had been refused.
            ItemButton.Get<GemPrice>()?.Enabled = false;
            OnItemClick();
            Hide();
        }
    }

    private void AddSparkle(float size, Vector2 place, double delay) => Frame.Add(new Sparkle(size, delay)
    {
        Anchor = Anchor.Top, Pivot = Centre, Offset = place, IsInLayout = false,
    });
}
