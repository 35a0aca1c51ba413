using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Rewards;

/// <summary>Remembers whether the player has been shown how to use what he keeps.</summary>
public sealed class LoadInventoryTutorialDataCommand(
    SaveService saves, IInventory inventory, SaveInventoryTutorialDataSignal changed)
    : Command
{
    public override void Execute() => saves.Keep(
        Inventory.TutorialSaveFileName + ".data",
        () => inventory.IsInventoryTutorialDone,
        isDone => inventory.IsInventoryTutorialDone = isDone).When(changed);
}
