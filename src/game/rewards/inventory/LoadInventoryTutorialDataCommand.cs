using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Rewards;

/// <summary>Remembers whether the player has been shown how to use what he keeps.</summary>
public sealed class LoadInventoryTutorialDataCommand : Command
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public IInventory Inventory { get; set; } = null!;

    [Inject]
    public SaveInventoryTutorialDataSignal Changed { get; set; } = null!;

    public override void Execute() => Saves.Keep(
        "inventory_tutorial.data",
        () => Inventory.IsInventoryTutorialDone,
        isDone => Inventory.IsInventoryTutorialDone = isDone).When(Changed);
}
