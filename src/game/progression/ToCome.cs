using Shaftwell.Ui;
using Wicker.Commands;
using Wicker.Models;

namespace Shaftwell.Progression;

// What start-up names of missions, ranks and the managers' collection before they are built. A class moves to a file of
// its own with its work.

public sealed class StaffCollectionView : BaseWindow;

public sealed class StaffSettingsService : Model;

public sealed class StaffMissionsService : Model;

public interface IStaffSettingsModel;

public sealed class StaffSettingsModel : IStaffSettingsModel;

public interface IStaffMissionModel
{
    /// <summary>How many cards of managers the player has ever got.</summary>
    int TotalCardsStaffAmount { get; set; }
}

public sealed class StaffMissionModel : IStaffMissionModel
{
    public int TotalCardsStaffAmount { get; set; }
}

public sealed class PrestigeMapModel;

public sealed class PrestigeStateIconApplier;

public interface IRankUpReminderService
{
    void Initialize();
}

public sealed class RankUpReminderService : IRankUpReminderService
{
    public void Initialize()
    {
    }
}

public sealed class InitStaffCollectionCommand : IdleCommand;

public sealed class StaffService : Model;

public sealed class MakeTiersModelCommand : IdleCommand;
