using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Upgrades;

/// <summary>What a purchase is good for beside coins a minute: the player's missions, and the rank that they lead to.</summary>
public sealed class MissionReasons(PrestigeService missions, IPlayerModel player)
{
    /// <summary>Before the first rank nobody has told the player of missions.</summary>
    private IEnumerable<Mission> KnownMissions => player.Level > 0 ? missions.Missions : [];

    /// <summary>
    /// The last purchase that the next rank still asks for brings that rank. Whatever coins it pays would be lost with the old site.
    /// </summary>
    public Reason? FindForRank(Purchase purchase) => player.Level > 0 && EndsRank(purchase)
        ? new(Localization.GetTranslation("rank_up_title"), Icons.Star)
        : null;

    /// <summary>
    /// What a mission pays, if this purchase is all that it still asks for, and if that does not vanish with the rank. Of several it is the
    /// greatest prize.
    /// </summary>
    public Reason? FindPrize(Purchase purchase) => (
        from mission in KnownMissions
        where mission.IsEndedBy(purchase)
        let prize = EndsRank(purchase) ? mission.LastingReward : mission.Reward
        where prize != null
        orderby prize.Quantity descending
        let look = RewardLook.Of(prize)
        let picture = Icons.InText(look.Icon)
        where picture.Length > 0
        select new Reason(Localization.GetTranslation("upgrade_for_mission", picture + look.Amount), Icons.Star)).FirstOrDefault();

    /// <summary>After the last rank nothing begins anew.</summary>
    private bool EndsRank(Purchase purchase) => missions.NextRank != null && !missions.IsAllMissionsFinished()
        && missions.Missions.All(mission => mission.IsComplete || mission.IsEndedBy(purchase));
}
