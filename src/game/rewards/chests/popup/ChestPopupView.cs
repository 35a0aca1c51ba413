using Contexts.Injection;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>Which chest the popup shows.</summary>
public sealed class ShopChestOptions : WindowOptions
{
    public required ChestItem Item { get; init; }
}

/// <summary>Shows what the next chest of a kind holds, and opens it.</summary>
public sealed class ChestPopupView : ShopItemPopupView<ShopChestOptions>
{
    [Inject]
    public ChestOpenSignal ChestOpenSignal { get; set; } = null!;

    public static Element Create() => Create(new ChestPopupView());

    protected override void InitPopup() =>
        Frame.Title = Localization.GetTranslation("PopupComponents/" + GivenOptions!.Item.Name);

    protected override void OnItemClick()
    {
        if (CanPressButton)
        {
            base.OnItemClick();
            ChestOpenSignal.Dispatch(GivenOptions!.Item);
            Hide();
        }
    }
}
