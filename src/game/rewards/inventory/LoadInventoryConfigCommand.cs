using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Rewards;

public sealed class LoadInventoryConfigCommand(IRemoteConfig remoteConfig, InventoryConfig inventoryConfig) : Command
{
    public override void Execute()
    {
        if (remoteConfig.TryGet<string>("inventory_test_group", out var group))
        {
            inventoryConfig.CurrentABGroup = group;
            Journal.Info($"Inventory AB test group: {group}");
        }

        inventoryConfig.IsEnabled = !remoteConfig.TryGet<InventoryConfig>("inventory", out var config) || config.IsEnabled;
    }
}
