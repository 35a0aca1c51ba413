using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Gives the managers what the player has made of them.</summary>
public sealed class InitStaffCollectionCommand : Command
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public IStaffCollectionModel Collection { get; set; } = null!;

    [Inject]
    public StaffService StaffService { get; set; } = null!;

    [Inject]
    public StaffSettingsService SettingsService { get; set; } = null!;

    [Inject]
    public StaffMissionsService MissionsService { get; set; } = null!;

    public override void Execute()
    {
        Saves.Keep("StaffMissions.data", MissionsService.GetSaves, MissionsService.Restore, lost: "Lost staff missions save {0}")
            .When(MissionsService.Update);
        Saves.Keep("staff.data", StaffService.GetSaves, StaffService.Restore, lost: "Lost staff save {0}")
            .When(StaffService.Update)
            .When(StaffHeadOffice.UpdateEvent);
        Saves.Keep("StaffSettings.data", SettingsService.GetSaves, SettingsService.Restore, lost: "Lost staff settings save {0}")
            .When(SettingsService.Update);

        // Whoever has cards is hired, also when they were given to him by an older version.
        foreach (var person in Collection.StaffList.Where(person => person.CardsCurrent > 0))
        {
            person.LevelUpStaff();
        }

        StaffHeadOffice.UpdateEvent.Raise();
    }
}
