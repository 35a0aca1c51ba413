using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Rewards;

/// <summary>Gives the player what he keeps, and remembers every change of it.</summary>
public sealed class LoadInventoryDataCommand : Command
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public IInventory Inventory { get; set; } = null!;

    public override void Execute() => Saves
        .Keep("inventory_model_items.data", () => Inventory.Items, Inventory.Restore, Inventory.FillByInitialItems)
        .When(Inventory.ItemAmountChanged)
        .When(Inventory.ItemStateChanged);
}
