using Shaftwell.Progression;
using Shaftwell.Rewards;

namespace Shaftwell.Settings;

/// <summary>Tells when something has just pleased the player, who then thinks well of the game.</summary>
public sealed class GoodMoments(
    ChestSignal chestSignal, RewardItemAnimationSignal rewardItemAnimationSignal, IPrestigeService prestigeService)
{
    public Event<RateUsTrigger> Came { get; } = new();

    [PostConstruct]
    public void Watch()
    {
        chestSignal.Add(response => Tell(RateUsTrigger.ClaimChest, response == ChestResponse.ChestClaimedAny));

        // Whoever has no mission left would rather climb to the next rank.
        rewardItemAnimationSignal.Add(response => Tell(
            RateUsTrigger.ClaimMission,
            response == RewardItemAnimationResponse.FinishedRewardForMissions && prestigeService.CalculateUnclaimedMissionsCount() > 0));
    }

    private void Tell(RateUsTrigger moment, bool hasCome)
    {
        if (hasCome)
        {
            Came.Raise(moment);
        }
    }
}
