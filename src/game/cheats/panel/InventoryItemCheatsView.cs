using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>How much the player has of one good, and buttons for more and less of it.</summary>
internal sealed class InventoryItemCheatsView : Card
{
    private readonly IInventoryItem item;
    private readonly Label amount = new() { Style = Letters.Value, Align = Placing.Start };
    private readonly CheatButton add = new("+") { Width = 110 };
    private readonly CheatButton remove = new("-") { Width = 110 };

    public InventoryItemCheatsView(IInventoryItem item)
    {
        this.item = item;
        Across = Placing.Middle;
        var name = new Label(item.GetType().Name) { Style = Letters.Name with { Size = 34 }, Align = Placing.Start };
        Add(new Column { Share = 1, Content = { name, amount } });
        Add(add);
        Add(remove);
        Refresh();
    }

    public Event OnAddClickEvent => add.Control.Clicked;

    public Event OnRemoveClickEvent => remove.Control.Clicked;

    public void Refresh() => amount.Text = $"Amount: {item.Amount}{(item.IsNew ? " new" : "")}";
}
