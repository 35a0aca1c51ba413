using Contexts.Injection;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What the player takes with him into his next rank: only what he has already.</summary>
public sealed class KeptThings
{
    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public IInventory Inventory { get; set; } = null!;

    [Inject]
    public PrestigeUnlocksModel PrestigeUnlocksModel { get; set; } = null!;

    /// <summary>Pictures of them, and the text keys of their names.</summary>
    public IEnumerable<(Sprite Icon, string Name)> Find()
    {
        if (StaffCollectionModel.HiredStaff > 0)
        {
            yield return (Icons.Manager, "staff_title");
        }

        if (GameFlowModel.GetBought().Count > 0)
        {
            yield return (Icons.Mine, "rank_up_mines");
        }

        // Until then he knows neither those that he has from the start nor what is sold for them: only what he has won.
        var knowsGems = PrestigeUnlocksModel.HasBrought("rank_unlock_gems", PlayerModel.Level);

        if (knowsGems)
        {
            yield return (Icons.Gem, "rank_unlock_gems");
        }

        if (PlayerModel.PrestigeCurrency >= 1)
        {
            yield return (Icons.Token, "pc_name");
        }

        if (PrestigeUnlocksModel.HasBrought("rank_unlock_boosters", PlayerModel.Level))
        {
            yield return (Icons.Rocket, "rank_unlock_boosters");
        }
        else if (Inventory.Items.Any(item => item.Good.SecondsToSkip > 0 && item.Amount > (knowsGems ? 0 : item.Good.FirstAmount)))
        {
            yield return (Icons.FastForwardSmall, "Fast_Forwards_title");
        }
    }
}
