using Contexts.Commands;
using Contexts.Injection;
using Engine.Log;
using Wicker.Services;

namespace Shaftwell.Rewards;

public sealed class LoadInventoryConfigCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public InventoryConfig InventoryConfig { get; set; } = null!;

    public override void Execute()
    {
        if (RemoteConfig.TryGet<string>("inventory_test_group", out var group))
        {
            InventoryConfig.CurrentABGroup = group;
            Journal.Info($"Inventory AB test group: {group}");
        }

        InventoryConfig.IsEnabled = !RemoteConfig.TryGet<InventoryConfig>("inventory", out var config) || config.IsEnabled;
    }
}
