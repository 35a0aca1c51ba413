using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>A popup with a single thing standing on its sign, and the button by which the player gets it.</summary>
public abstract class ShopItemPopupView<T> : BaseOptionsWindow<T>
    where T : WindowOptions
{
    /// <summary>Seconds in which a hasty second tap on the tile below buys nothing.</summary>
    private const double Patience = 0.45;

    private double lockedUntil;

    /// <summary>The popup. Put on its paper what there is to say about the thing.</summary>
    protected WindowFrame Frame { get; private set; } = null!;

    protected Image ItemImage { get; } = new() { Size = new Vector2(430), Anchor = Anchor.Bottom };

    protected CandyButton ItemButton { get; } = new()
    {
        Size = new Vector2(600, 186), Style = Letters.Button with { Size = 92 }, IsMain = true,
    };

    protected bool CanPressButton => Host.Current.Clock.RealTime > lockedUntil;

    public override Animation ShowAnimation() =>
        Frame.AnimateScale(1).From(new Vector3(0.7f)).Over(0.32).With(Ease.OutBack);

    public override Animation HideAnimation() => Frame.AnimateAlpha(0).Over(0.14);

    protected static Element Create(ShopItemPopupView<T> popup)
    {
        popup.Frame = new WindowFrame { View = popup, Width = 900, Behind = { popup.ItemImage } };
        return popup.Frame;
    }

    protected override void Start()
    {
        InitPopup();
        Frame.Content.Add(new Row { Along = Placing.Middle, Padding = new Edges(0, 24, 0, 20), Content = { ItemButton } });
        ItemButton.Control.Clicked.Add(OnItemClick);
        lockedUntil = Host.Current.Clock.RealTime + Patience;
    }

    /// <summary>Fills the popup from its options.</summary>
    protected abstract void InitPopup();

    /// <summary>Gets the thing. Ask first whether the button answers already; it answers once.</summary>
    protected virtual void OnItemClick() => ItemButton.Control.Clicked.Remove(OnItemClick);
}
