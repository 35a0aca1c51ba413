using Shaftwell.Ui;
using Wicker.Commands;
using Wicker.Models;

namespace Shaftwell.Progression;

// What start-up names of missions, ranks and the managers' collection before they are built. A class moves to a file of
// its own with its work.

public interface IPrestigeService;

/// <summary>Counts nothing yet: there are no missions.</summary>
public sealed class PrestigeService : Model, IPrestigeService, ITriggerService
{
    public void Track(TriggerType type, string key)
    {
    }

    public PrestigeMissionsSave GetSaves() => new();

    public void RecreateMissionsForLevel()
    {
    }

    public void Restore(PrestigeMissionsSave save)
    {
    }

    public void SaveTutorial(bool forceSave)
    {
    }
}

/// <summary>It is always summer.</summary>
public sealed class DynamicEnvironmentModel : Model, ISeasonService
{
    public void UpdateSeason()
    {
    }

    public int GetSeason() => 0;
}

public sealed class StaffCollectionView : BaseWindow;

public sealed class StaffSettingsService : Model;

public sealed class StaffMissionsService : Model;

public interface IStaffSettingsModel;

public sealed class StaffSettingsModel : IStaffSettingsModel;

public interface IStaffMissionModel;

public sealed class StaffMissionModel : IStaffMissionModel;

public sealed class MissionsConfigModel;

public sealed class MissionsCollectionModel;

public sealed class PrestigeUnlocksModel;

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

public sealed class SwitchPrestigeModel
{
    public void SetComponents()
    {
    }
}

public sealed class SwitchPrestigeCommand : IdleCommand;

public sealed class LoadMissionsConfigCommand : IdleCommand;

public sealed class LoadRankUnlocksCommand : IdleCommand;

public sealed class ConfigureLevelProviderCommand : IdleCommand;

public sealed class LoadPrestigeTutorialDataCommand : IdleCommand;

public sealed class InitStaffCollectionCommand : IdleCommand;

public sealed class StaffService : Model;

public sealed class MakeTiersModelCommand : IdleCommand;

public sealed class OldMissionsMigrationCommand : IdleCommand;
