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

    public IEnumerable<Sprite> Find()
    {
        if (StaffCollectionModel.HiredStaff > 0 && PrestigeUnlocksModel.HasBrought("rank_unlock_managers", PlayerModel.Level))
        {
            yield return Icons.Manager;
        }

        if (GameFlowModel.GetBought().Count > 0)
        {
            yield return Icons.Mine;
        }

        yield return Icons.Gem;

        if (PlayerModel.PrestigeCurrency >= 1)
        {
            yield return Icons.Token;
        }

        if (PrestigeUnlocksModel.HasBrought("rank_unlock_boosters", PlayerModel.Level))
        {
            yield return Icons.Rocket;
        }
        else if (Inventory.Items.Any(static item => item.Good.SecondsToSkip > 0 && item.Amount > 0))
        {
            yield return Icons.FastForwardSmall;
        }
    }
}
