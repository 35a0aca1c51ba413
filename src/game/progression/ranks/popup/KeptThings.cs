using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What the player takes with him into his next rank: only what he has already.</summary>
public sealed class KeptThings(
    IMiningPlayerModel playerModel,
    IStaffCollectionModel staffCollectionModel,
    GameFlowModel gameFlowModel,
    IInventory inventory,
    PrestigeUnlocksModel prestigeUnlocksModel)
{
    /// <summary>Pictures of them, and their names.</summary>
    public IEnumerable<(Sprite Icon, string Name)> Find() => List().Select(static kept => (kept.Icon, Localization.GetTranslation(kept.Name)));

    /// <summary>Pictures of them, and the text keys of their names.</summary>
    private IEnumerable<(Sprite Icon, string Name)> List()
    {
        if (staffCollectionModel.HiredStaff > 0)
        {
            yield return (Icons.Manager, "staff_title");
        }

        if (gameFlowModel.GetBought().Count > 0)
        {
            yield return (Icons.Mine, "rank_up_mines");
        }

        // Until then he knows neither those that he has from the start nor what is sold for them: only what he has won.
        var knowsGems = prestigeUnlocksModel.HasBrought("rank_unlock_gems", playerModel.Level);

        if (knowsGems)
        {
            yield return (Icons.Gem, "rank_unlock_gems");
        }

        if (playerModel.PrestigeCurrency >= 1)
        {
            yield return (Icons.Token, "pc_name");
        }

        if (prestigeUnlocksModel.HasBrought("rank_unlock_boosters", playerModel.Level))
        {
            yield return (Icons.Rocket, "rank_unlock_boosters");
        }
        else if (inventory.Items.Any(item => item.Good.SecondsToSkip > 0 && item.Amount > (knowsGems ? 0 : item.Good.FirstAmount)))
        {
            yield return (Icons.FastForwardSmall, "Fast_Forwards_title");
        }
    }
}
