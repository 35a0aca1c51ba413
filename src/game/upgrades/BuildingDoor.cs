using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Site;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Opens the tier window for a building, whoever leads the player there.</summary>
public sealed class BuildingDoor(
    GameFlowModel mines, TiersModel tiers, Advice advice, Unveiling unveiling, IMiningWindowService windows, OpenWindowSignal openWindow)
{
    /// <summary>Where the mine is not the player's yet, he sees what it takes.</summary>
    public void Show(UpgradeGroups group, UnitModel? wanted)
    {
        if (mines.IsOwned(Building.Of(group)))
        {
            Open(group, wanted);
        }
        else
        {
            // It may be a list of the same layer that leads here, and just leaves.
            var mine = mines.GetBuildingByGroups(group)!;
            openWindow.Dispatch(MineUnlockerPopupView.Request(mine, QueueOptions.Queued));
        }
    }

    public void Tap(UpgradeGroups group)
    {
        if (!unveiling.IsScreenCleared && mines.IsOwned(Building.Of(group)))
        {
            Open(group);
        }
    }

    private void Open(UpgradeGroups group, UnitModel? wanted = null)
    {
        HapticFeedback.TriggerLightImpact();
        var window = windows.GetOpenWindow(WindowLayers.Window);

        if (window is TierWindowView { IsLeaving: false } open)
        {
            advice.Errand = wanted;
            open.Show(group);
            return;
        }

        // The one that is just leaving makes room in a moment; any other has to, even if it is only about to open.
        var isLeaving = window?.IsLeaving == true;
        var request = OpenWindowRequest.For<TierWindowView>(
            isLeaving ? QueueOptions.Queued : QueueOptions.Force,
            new TierWindowOptions { WarehouseManager = Host.Current.Scene.First<WarehouseUpgradesManager>(), Errand = wanted });
        request.Options.AllowToDuplicate = isLeaving;
        tiers.CurrentUpgradeGroup = group;
        openWindow.Dispatch(request);
    }
}
