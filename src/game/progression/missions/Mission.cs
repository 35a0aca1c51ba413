using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Models;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// One task of a rank. It counts towards its target, by the rules of its <see cref="MissionKind"/>; then the player
/// claims it, which brings the reward and fills the bar of his rank by one.
/// </summary>
public sealed partial class Mission(MissionData data, int level, RewardUnitBase? reward)
{
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public StartTutorialSignal StartTutorialSignal { get; set; } = null!;

    /// <summary>The amount has changed, or the mission was claimed.</summary>
    public Event UpdateEvent { get; } = new();

    public Event MissionClaimedEvent { get; } = new();

    public int Id => data.Id;

    public MissionKind Kind { get; } = MissionKind.Find(data.Type)!;

    public MissionContext Context => data.Context;

    /// <summary>The rank that it belongs to. At any other rank it counts nothing.</summary>
    public int Level => level;

    /// <summary>What the player has done of it.</summary>
    public double Amount { get; private set; }

    public double Target => data.Target;

    /// <summary>How much of it is done, from 0 to 1.</summary>
    public float Progress => Target > 0 ? (float)Math.Clamp(Amount / Target, 0, 1) : 0;

    /// <summary>The same in whole steps: what is less, as the first income is of a large one, is no start yet.</summary>
    public int Percent => (int)(Progress * 100);

    /// <summary>What a claim brings.</summary>
    public RewardUnitBase? Reward => reward;

    /// <summary>What of that is left if the claim ends the rank: coins stay behind with the site, and the next rank is the prize.</summary>
    public RewardUnitBase? LastingReward => Reward?.Kind is CurrencyType.Soft ? null : Reward;

    public bool Claimed { get; private set; }

    /// <summary>Whether there is nothing left to do.</summary>
    public bool IsComplete => Claimed || Amount >= Target;

    /// <summary>Whether it can be claimed now.</summary>
    public bool HasReward => !Claimed && Amount >= Target;

    /// <summary>What is to be done, in the player's language.</summary>
    public string Title => Localization.GetTranslation("PRESTIGE_MISSIONS/" + data.LocKey, this switch
    {
        { Context.Amount: >= 0 } => Context.Amount,
        { Context.ConditionLoc: not "" } => Localization.GetTranslation(Context.ConditionLoc),
        _ => "",
    });

    /// <summary>Such as "38/44".</summary>
    public string ProgressText => $"{StringHelper.ToIdleFormat(Amount)}/{StringHelper.ToIdleFormat(Target)}";

    /// <summary>The building that it is about, or else what is to be done.</summary>
    public Sprite Icon => Context.SingleBuilding is { } building ? IconOf(building) : Kind.Icon;

    /// <summary>
    /// The lesson that shows how to reach another rank: one for new players, and one for those who were past rank 1 before there was
    /// anything to show. In that one the guide speaks in front of whatever flies.
    /// </summary>
    private string? RankLesson => Level switch
    {
        1 => ShaftwellTutorials.Prestige,
        > 1 and < PrestigeService.LastRank when !TutorialService.IsTutorialDone(ShaftwellTutorials.RankUpOldPlayers) =>
            ShaftwellTutorials.RankUpOldPlayers,
        _ => null,
    };

    /// <summary>Claims it and grants the reward, if it can be claimed.</summary>
    /// <param name="showSfx">Whether the reward may fly to its counter.</param>
    /// <param name="place">From where in a window it flies there.</param>
    public void TryClaim(bool showSfx, SceneObject? place = null)
    {
        if (!HasReward || PlayerModel.Level != Level)
        {
            return;
        }

        Claimed = true;
        PlayerModel.Experience++;
        MissionClaimedEvent.Raise();
        UpdateEvent.Raise();
        Log("prestige_mission_achieved", "mission", Id);

        if (PlayerModel.Progress >= 1)
        {
            Log("prestige_ready", "prestige", Level);
            showSfx &= LastingReward != null && RankLesson != ShaftwellTutorials.RankUpOldPlayers;

            if (RankLesson is { } lesson)
            {
                StartTutorialSignal.AskFor(lesson);
            }
        }

        if (Reward != null)
        {
            Reward.MissionInfo = new MissionInfo(Title, Target, place);

            // Without anything that flies there, the counter hears of it at once.
            Reward.RefreshTypeUi = showSfx ? Reward.RefreshTypeUi : RefreshType.Instant;
            RewardService.AddReward(Reward, resolve: true, showSfx);
        }
    }

    public MissionSave Save() => new() { Id = Id, Amount = Amount, Done = IsComplete, Claim = Claimed };

    public void Restore(MissionSave save)
    {
        Claimed = save.Claim;
        Amount = Claimed || save.Done || save.Amount > Target ? Target : save.Amount > 0 ? save.Amount : 0;
    }

    private static Sprite IconOf(Building building) => building switch
    {
        { Line: null } => Icons.Exchange,
        { IsWarehouse: true } => Icons.Warehouse,
        _ => building == building.Line.Refinery ? Icons.Refinery : Icons.Mine,
    };

    private static void Log(string eventId, string name, int value) =>
        SessionEventManager.OnEvent(eventId, new Dictionary<string, object> { [name] = value });
}
