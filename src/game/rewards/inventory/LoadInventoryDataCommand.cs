using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Rewards;

/// <summary>Gives the player what he keeps, and remembers every change of it.</summary>
public sealed class LoadInventoryDataCommand(SaveService saves, IInventory inventory) : Command
{
    public override void Execute() => saves
        .Keep(Inventory.ItemsSaveFileName + ".data", () => inventory.Items, inventory.Restore, inventory.FillByInitialItems)
        .When(inventory.ItemAmountChanged)
        .When(inventory.ItemStateChanged);
}
