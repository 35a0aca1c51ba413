using Contexts.Commands;
using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Rewards;

/// <summary>Fills the chests as the documents say, and finds the place in their row that the player has reached.</summary>
public sealed class LoadChestRewardsCommand(
    IRemoteConfig remoteConfig,
    SaveService saves,
    ChestRewardCollectionModel chests,
    TetrisBagsModel tetrisBagsModel,
    PrestigeRewardConfig prestigeRewardConfig)
    : Command
{
    public override void Execute()
    {
        remoteConfig.ReadDocument<Dictionary<string, Dictionary<ChestTypes, List<TetrisBagConfig>>>>(
            "tetris_bag", tetrisBagsModel.Initialize);
        remoteConfig.ReadDocument<Dictionary<int, Dictionary<string, string>>>(
            "algorithm_prestige_rewards", prestigeRewardConfig.Configure);

        // The variant is settled as soon as a chest has been opened.
        saves.Keep("TetrisBagsModel.data", tetrisBagsModel.GetSaves, tetrisBagsModel.Restore)
            .When(tetrisBagsModel.VariantChanged)
            .When(chests.SaveUpdate);
        saves.Keep("ChestRewardCollectionModel.data", chests.GetSaves, chests.Restore).When(chests.SaveUpdate);
    }
}
