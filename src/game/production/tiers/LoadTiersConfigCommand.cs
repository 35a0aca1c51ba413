using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>Reads from which rank tiers are sold, and what they cost.</summary>
public sealed class LoadTiersConfigCommand(
    IRemoteConfig remoteConfig, TierHardlockModel tierHardlockModel, TiersModel tiersModel)
    : Command
{
    public override void Execute()
    {
        tierHardlockModel.ClearTiers();
        remoteConfig.Require<TierHardlockConfig>("tier_unlock_config").Buildings.ForEach(tierHardlockModel.AddTiers);
        remoteConfig.ReadDocument<TierConfigRaw>("tiers_cost", tiersModel.InitConfig);
    }
}
