using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;
using Wicker.Models;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets the first managers introduce themselves on the site of the new rank: the player has won them with its chest, and has no window for
/// them yet.
/// </summary>
public sealed class NewManager : StartedView
{
    private bool isExpected;

    [Inject] public Unveiling Unveiling { get; set; } = null!;
    [Inject] public Premiere Premiere { get; set; } = null!;
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IStaffCollectionModel Staff { get; set; } = null!;
    [Inject] public ManagerGreeting Greeting { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(Unveiling.ScreenCleared, _ => isExpected = PlayerModel.Level < ManagersUpgradeService.FirstRank);
        Follow(Premiere.Ended, Introduce);
    }

    private void Introduce()
    {
        if (isExpected && Staff.StaffList.Find(static manager => manager.Assign) is { } manager)
        {
            Greeting.Begin(manager);
        }

        isExpected = false;
    }
}
