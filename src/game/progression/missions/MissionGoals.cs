using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Progression;

/// <summary>Tells what a purchase does for the player's missions.</summary>
public sealed class MissionGoals : IGoals
{
    private readonly PrestigeService missions;

    public MissionGoals(PrestigeService missions)
    {
        this.missions = missions;
        missions.MissionUpdateEvent.Add(mission =>
        {
            if (mission.IsComplete)
            {
                Changed.Raise();
            }
        });
    }

    public Event Changed { get; } = new();

    public bool IsRankWon => missions.NextRank != null && missions.Missions.Count > 0 && missions.IsAllMissionsFinished();

    public double MissingIncome => Left is [{ IsForIncome: true } last] ? last.Target - last.Amount : double.PositiveInfinity;

    /// <summary>What is missing for the next rank. After the last one nothing begins anew.</summary>
    private Mission[] Left => missions.NextRank == null ? [] : [.. missions.Missions.Where(static mission => !mission.IsComplete)];

    public bool LeadsToNextRank(Purchase purchase) => Left is var left
        && Array.Exists(left, mission => mission.StepOf(purchase) > 0)
        && Array.TrueForAll(left, mission => mission.IsForBuying || mission.IsEndedBy(purchase));

    public double PrizeOf(Purchase purchase) => missions.Missions
        .Where(mission => mission.IsEndedBy(purchase))
        .Sum(static mission => mission.Reward is { Kind: CurrencyType.Soft } coins ? coins.Quantity : 0);
}
