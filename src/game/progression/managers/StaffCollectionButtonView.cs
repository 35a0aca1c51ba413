using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Leads to the managers, and tells how many of them the player can train: tokens are good for nothing else. Its door is there from the
/// rank on that brings the first of them.
/// </summary>
public sealed class StaffCollectionButtonView(HudBarButton door) : StartedView
{
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public Debuts Debuts { get; set; } = null!;
    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;
    [Inject] public ManagersUpgradeService ManagersUpgradeService { get; set; } = null!;
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(ManagersUpgradeService.PricesKnown, Refresh);
        Follow(StaffHeadOffice.UpdateEvent, Refresh);
        Follow(PlayerModel.Update, nameof(PlayerModel.PrestigeCurrency), Refresh);
        Refresh();
        Follow(door.Control.Clicked, ShowManagers);
        Debuts.WhenOpen(new Gate(ManagersUpgradeService.FirstRank), door, door.Arrive);
    }

    private void Refresh()
    {
        var count = ManagersUpgradeService.CountRising(StaffCollectionModel.StaffList);
        door.News = count > 0 ? $"{count}" : "";
    }

    private void ShowManagers() =>
        OpenWindowSignal.Dispatch<StaffCollectionView>(QueueOptions.Force, new StaffCollectionOptions());
}
