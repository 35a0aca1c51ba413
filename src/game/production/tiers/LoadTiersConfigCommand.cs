using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>Reads from which rank tiers are sold, and what they cost.</summary>
public sealed class LoadTiersConfigCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public TierHardlockModel TierHardlockModel { get; set; } = null!;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    public override void Execute()
    {
        TierHardlockModel.ClearTiers();
        RemoteConfig.Require<TierHardlockConfig>("tier_unlock_config").Buildings.ForEach(TierHardlockModel.AddTiers);

        if (RemoteConfig.TryGetDocument<TierConfigRaw>("tiers_cost", out var prices))
        {
            TiersModel.InitConfig(prices);
        }
    }
}
