using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Gives the managers what the player has made of them.</summary>
public sealed class InitStaffCollectionCommand(
    SaveService saves,
    IStaffCollectionModel collection,
    StaffService staffService,
    StaffSettingsService settingsService,
    StaffMissionsService missionsService)
    : Command
{
    public override void Execute()
    {
        saves.Keep("StaffMissions.data", missionsService.GetSaves, missionsService.Restore, lost: "Lost staff missions save {0}")
            .When(missionsService.Update);
        saves.Keep("staff.data", staffService.GetSaves, staffService.Restore, lost: "Lost staff save {0}")
            .When(staffService.Update)
            .When(StaffHeadOffice.UpdateEvent);
        saves.Keep("StaffSettings.data", settingsService.GetSaves, settingsService.Restore, lost: "Lost staff settings save {0}")
            .When(settingsService.Update);

        // Whoever has cards is hired, also when they were given to him by an older version.
        foreach (var person in collection.StaffList.Where(person => person.CardsCurrent > 0))
        {
            person.LevelUpStaff();
        }

        StaffHeadOffice.UpdateEvent.Raise();
    }
}
