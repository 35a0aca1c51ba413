using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Rewards;

/// <summary>Lets the models of the chests know what the documents put into them.</summary>
public sealed class LoadChestRewardsCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public TetrisBagsModel TetrisBagsModel { get; set; } = null!;

    [Inject]
    public PrestigeRewardConfig PrestigeRewardConfig { get; set; } = null!;

    public override void Execute()
    {
        if (RemoteConfig.TryGet<Dictionary<string, Dictionary<ChestTypes, List<TetrisBagConfig>>>>("tetris_bag", out var bags))
        {
            TetrisBagsModel.Initialize(bags);
        }

        if (RemoteConfig.TryGet<Dictionary<int, Dictionary<string, string>>>("algorithm_prestige_rewards", out var ranks))
        {
            PrestigeRewardConfig.Configure(ranks);
        }
    }
}
