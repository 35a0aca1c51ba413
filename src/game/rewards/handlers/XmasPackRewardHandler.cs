using Shaftwell.Scene;

namespace Shaftwell.Rewards;

/// <summary>Gives the player another look of the site, and puts it on.</summary>
public sealed class XmasPackRewardHandler : RewardHandler<XmasPackReward>
{
    [Inject] public ISkinPackService SkinPackService { get; set; } = null!;
    [Inject] public AddSkinPackSignal AddSkinPack { get; set; } = null!;
    [Inject] public ISkinPackAnalytics Analytics { get; set; } = null!;

    public override void Execute(bool showSfx)
    {
        SkinPackService.BuyNewSkinPack(Reward.Subtype);
        SkinPackService.ActivateSkinPack(Reward.Subtype);
        Analytics.ActivatedSkinPack(Reward.Subtype, true);
        AddSkinPack.Dispatch();
    }
}
