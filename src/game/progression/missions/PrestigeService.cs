using Shaftwell.Production;
using Shaftwell.Rewards;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>Keeps the missions of the player's rank, and lets them know what he does.</summary>
public sealed class PrestigeService(
    IPlayerModel playerModel,
    MissionsConfigModel missionsConfig,
    MissionsCollectionModel missionsCollection,
    MissionSources sources,
    RewardService rewardService,
    SavePrestigeTutorialDataSignal saveTutorialSignal,
    Injector injector)
    : Model, ITriggerService, IPrestigeService
{
    /// <inheritdoc cref="PlayerSave.LastRank"/>
    public const int LastRank = PlayerSave.LastRank;

    private List<Mission> missions = [];

    /// <summary>The missions of another rank have begun.</summary>
    public Event MissionsUpdated { get; } = new();

    /// <summary>A mission has changed or was claimed.</summary>
    public Event<Mission> MissionUpdateEvent { get; } = new();

    /// <summary>The player asks for his next rank where his missions are listed.</summary>
    public Event NextRankWanted { get; } = new();

    /// <summary>The player has done something that a mission could count, whether one does or not. It has the name of that.</summary>
    public Event<string> Tracked { get; } = new();

    public IReadOnlyList<Mission> Missions => missions;

    /// <summary>
    /// The rank that the next claim opens, if only one mission is left. Nobody can say sooner which one will be the last.
    /// </summary>
    public int? RankInReach => CalculateUnclaimedMissionsCount() == 1 ? NextRank : null;

    public bool IsPrestigeTutorialDone { get; set; }

    /// <summary>The rank after the player's, unless his is the last.</summary>
    public int? NextRank => playerModel.Level < LastRank ? playerModel.Level + 1 : null;

    /// <summary>
    /// The missions as windows show them: what is nearest to its end comes first, then what has to wait, and last what was
    /// claimed. Of those that have hardly begun, the player can do first what he has only to buy, and least of.
    /// </summary>
    public IReadOnlyList<Mission> GetMissionsList() => SortMissions(missions);

    public void RecreateMissionsForLevel()
    {
        missions.ForEach(mission => mission.Leave());
        missions = [];

        if (!missionsConfig.MissionsByLevel.TryGetValue(playerModel.Level, out var ids))
        {
            Journal.Warning($"Couldn't recreate missions for level {playerModel.Level}");
        }

        missions = [.. missionsCollection.GetMissionsByIds(ids ?? []).Select(Begin)];
        MissionsUpdated.Raise();
    }

    public void Track(TriggerType type, string key)
    {
        foreach (var mission in missions.FindAll(mission => mission.HasTarget(type, key)))
        {
            mission.Validate(1, append: true);
        }

        Tracked.Raise(key);
    }

    public int CalculateUnclaimedMissionsCount() => missions.Count(mission => !mission.Claimed);

    public bool IsAllMissionsFinished() => missions.TrueForAll(mission => mission.IsComplete);

    public void TryClaimAll(bool showSfx)
    {
        foreach (var mission in missions)
        {
            mission.TryClaim(showSfx);
        }
    }

    public PrestigeMissionsSave GetSaves() => new()
    {
        MissionsConfigVersion = missionsConfig.Version,
        MissionCollectionVersion = missionsCollection.Version,
        Missions = missions.ConvertAll(mission => mission.Save()),
    };

    /// <summary>Gives the missions what was done of them. What is no longer asked for is forgotten.</summary>
    public void Restore(PrestigeMissionsSave save)
    {
        foreach (var mission in missions)
        {
            if (save.Missions.Find(entry => entry.Id == mission.Id) is { } entry)
            {
                mission.Restore(entry);
            }
        }

        FillBar();
    }

    /// <summary>
    /// Lets the bar follow the claims, whatever came of their record: an old figure might never fill it, or fill it
    /// while there is something to do.
    /// </summary>
    public void FillBar()
    {
        if (playerModel.Level > 0)
        {
            playerModel.Experience = playerModel.ExpLow + missions.Count(mission => mission.Claimed);
        }
    }

    /// <summary>Each kind of prize that the missions of a rank pay.</summary>
    public IReadOnlyList<RewardLook> FindPrizes(int rank) =>
    [
        .. missionsCollection.GetMissionsByIds(missionsConfig.MissionsByLevel.GetValueOrDefault(rank, []))
            .Select(CreateReward).OfType<RewardUnitBase>().Select(static prize => prize.Kind).Distinct()
            .Select(RewardLook.OfKind),
    ];

    public void SaveMissions() => Update.Raise("save");

    public void SaveTutorial() => saveTutorialSignal.Dispatch();

    /// <summary>The picture of what a mission pays.</summary>
    public static Sprite? GetRewardSprite(RewardUnitBase? reward) => reward == null ? null : RewardLook.Of(reward).Icon;

    private List<Mission> SortMissions(List<Mission> list) =>
    [
        .. list.OrderBy(static mission => mission.Claimed)
            .ThenBy(mission => !mission.IsComplete && mission.Kind.HasToWait(sources))
            .ThenByDescending(static mission => mission.Percent).ThenByDescending(sources.SellsAllFor)
            .ThenBy(static mission => mission.Target),
    ];

    private Mission Begin(MissionData data)
    {
        var mission = new Mission(data, playerModel.Level, CreateReward(data));
        injector.Inject(mission);

        // What it counts from the start is no news: it is told with the whole list.
        mission.Kind.Begin(mission, sources);
        mission.UpdateEvent.Add(() =>
        {
            MissionUpdateEvent.Raise(mission);
            SaveMissions();
        });
        return mission;
    }

    private RewardUnitBase? CreateReward(MissionData data)
    {
        foreach (var entry in data.Reward)
        {
            if (rewardService.TryGenerateReward(entry.Type, entry.Subtype, entry.Quantity, out var reward))
            {
                reward.AnalyticInfo = new AnalyticInfo(RewardCategory.Mission, data.Id);
                reward.RefreshTypeUi = RefreshType.Deferred;
                reward.AnimationId = RewardAnimationId.Single;
                return reward;
            }
        }

        return null;
    }
}
