using System.Globalization;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Gives and takes what the player keeps for later. It fills the column on which it stands.</summary>
public sealed class InventoryCheatPanelView : View
{
    private readonly Label hasNew = new() { Style = Letters.Name };
    private readonly CheatInputView amount = new() { Text = "1" };

    [Inject] public IInventory Inventory { get; set; } = null!;

    protected override void Wake()
    {
        SceneObject.Add(hasNew);
        SceneObject.Add(amount);

        foreach (var item in Inventory.Items)
        {
            var row = new InventoryItemCheatsView(item);
            row.OnAddClickEvent.Add(() => item.AddAmount(GetOperationalAmount()));
            row.OnRemoveClickEvent.Add(() => item.SpendAmount(Math.Min(item.Amount, GetOperationalAmount())));
            Follow(Inventory.ItemAmountChanged, row.Refresh);
            SceneObject.Add(row);
        }

        Follow(Inventory.ItemAmountChanged, Refresh);
        Refresh();
    }

    private void Refresh() => hasNew.Text = $"<color=#BEBEBE>Has new items:</color> {Inventory.HasNew}";

    private float GetOperationalAmount()
    {
        if (!float.TryParse(amount.Text, CultureInfo.InvariantCulture, out var typed) || !float.IsFinite(typed))
        {
            Journal.Error($"Cannot get operational amount for the inventory item from \"{amount.Text}\"");
            return 0;
        }

        if (typed < 0)
        {
            Journal.Error($"Inventory item amount cannot be negative! Requested value is {typed}");
        }

        return Math.Max(0, typed);
    }
}
