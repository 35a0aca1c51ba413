using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Lists all that comes with the Christmas look.</summary>
public sealed class SkinPackRewardsView : View
{
    public void AddReward(RewardUnitBase reward) => ((Element)SceneObject).Add(new OfferItemView(reward, isNarrow: true));
}
