using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What is new at a rank: the document "unlock_prestige_rewards".</summary>
public sealed class PrestigeUnlocksModel(GameFlowModel gameFlowModel)
{
    private List<PrestigeUnlocks> unlocks = [];

    public void SetConfig(PrestigeUnlocksConfigData document) => unlocks = document.Unlocks;

    public bool IsUnlockAvailable(int rank) => GetUnlock(rank) != null;

    public PrestigeUnlocks? GetUnlock(int rank) => unlocks.Find(unlock => unlock.Rank == rank);

    /// <summary>Whether one of the ranks up to this one has brought something.</summary>
    /// <param name="locKey">The key of its name.</param>
    /// <param name="rank">The last of them.</param>
    public bool HasBrought(string locKey, int rank) =>
        unlocks.Exists(unlock => unlock.LocKey == locKey && unlock.Rank <= rank);

    /// <summary>The picture of what is new, or none where nothing is.</summary>
    public Sprite? GetImage(int rank) =>
        GetUnlock(rank) is { } unlock ? AtlasManager.Get("rank_unlocks", unlock.ImageKey) : null;

    /// <summary>The place that is new, or none where it is something else.</summary>
    public Sprite? GetPhoto(int rank) =>
        GetUnlock(rank) is { } unlock ? Host.Current.Canvas.Sprites.Find("places", unlock.ImageKey) : null;

    /// <summary>The mine that the player may buy from then on, or none where what is new is simply his.</summary>
    public BuildingModel? GetMine(int rank) => gameFlowModel.GetBuildings().FirstOrDefault(mine => mine.RequirementLevel == rank);

    /// <summary>The name of what is new, empty where nothing is.</summary>
    public string GetLocalization(int rank) =>
        GetUnlock(rank) is { } unlock ? Localization.GetTranslation(unlock.LocKey) : "";

    public sealed record PrestigeUnlocksConfigData(List<PrestigeUnlocks> Unlocks);

    public sealed record PrestigeUnlocks(int Rank, string LocKey, string ImageKey);
}
