using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Rewards;

/// <summary>Fills the chests as the documents say, and finds the place in their row that the player has reached.</summary>
public sealed class LoadChestRewardsCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public ChestRewardCollectionModel Chests { get; set; } = null!;

    [Inject]
    public TetrisBagsModel TetrisBagsModel { get; set; } = null!;

    [Inject]
    public PrestigeRewardConfig PrestigeRewardConfig { get; set; } = null!;

    public override void Execute()
    {
        if (RemoteConfig.TryGetDocument<Dictionary<string, Dictionary<ChestTypes, List<TetrisBagConfig>>>>("tetris_bag", out var bags))
        {
            TetrisBagsModel.Initialize(bags);
        }

        if (RemoteConfig.TryGetDocument<Dictionary<int, Dictionary<string, string>>>("algorithm_prestige_rewards", out var ranks))
        {
            PrestigeRewardConfig.Configure(ranks);
        }

        // The variant is settled as soon as a chest has been opened.
        Saves.Keep("TetrisBagsModel.data", TetrisBagsModel.GetSaves, TetrisBagsModel.Restore)
            .When(TetrisBagsModel.VariantChanged)
            .When(Chests.SaveUpdate);
        Saves.Keep("ChestRewardCollectionModel.data", Chests.GetSaves, Chests.Restore).When(Chests.SaveUpdate);
    }
}
