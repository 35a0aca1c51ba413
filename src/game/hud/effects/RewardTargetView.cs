using Shaftwell.Rewards;

namespace Shaftwell.Hud;

/// <summary>Marks the place on the screen that rewards of a kind fly to.</summary>
public sealed class RewardTargetView(string targetName) : View
{
    [Inject] public RewardItemModel RewardItemModel { get; set; } = null!;

    protected override void Wake() => RewardItemModel.RewardsPosition[targetName] = SceneObject;

    protected override void Destroyed() => RewardItemModel.RewardsPosition.Remove(targetName);
}
