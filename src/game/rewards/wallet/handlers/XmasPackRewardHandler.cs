using Shaftwell.Scene;

namespace Shaftwell.Rewards;

/// <summary>Gives the player another look of the site, and puts it on.</summary>
public sealed class XmasPackRewardHandler : RewardHandler<XmasPackReward>
{
    [Inject] public ISkinPackService SkinPackService { get; set; } = null!;
    [Inject] public AddSkinPackSignal AddSkinPack { get; set; } = null!;
    [Inject] public ISkinPackAnalytics Analytics { get; set; } = null!;

    protected override void Grant(XmasPackReward reward, bool showSfx)
    {
        SkinPackService.BuyNewSkinPack(reward.Subtype);
        SkinPackService.ActivateSkinPack(reward.Subtype);
        Analytics.ActivatedSkinPack(reward.Subtype, true);
        AddSkinPack.Dispatch();
    }
}
