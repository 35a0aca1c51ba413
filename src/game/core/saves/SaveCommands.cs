using Contexts.Commands;
using Contexts.Injection;
using Engine.Log;
using Shaftwell.Progression;
using Shaftwell.Tutorial;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>Stops the saving of a feature while a tutorial runs, unless it is forced.</summary>
public sealed class ValidateSaveCommand : Command
{
    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public bool ForceSave { get; set; }

    public override void Execute()
    {
        if (!ForceSave && TutorialService.IsRunning)
        {
            Fail();
        }
    }
}

public sealed class SaveTiersDataCommand : Command
{
    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    public override void Execute()
    {
        SaveService.Save(TiersModel.GetSaveData(), TiersModel.DataKey);
        Journal.Info("Saving tiers data.");
    }
}

public sealed class SaveTimeDataCommand : Command
{
    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public ITimeService TimeService { get; set; } = null!;

    public override void Execute()
    {
        SaveService.Save(TimeService.GetData(), TimeService.DataKey);
        Journal.Info("Saving time data.");
    }
}

public sealed class LoadSaveCommand : Command
{
    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    public override void Execute()
    {
        SaveService.Load();

        // Until a first tutorial leads there, a new player begins where it would end.
        if (PlayerModel.Level < 1)
        {
            PlayerModel.Level = 1;
            PlayerModel.Experience = 1;
        }
    }
}

public sealed class LoadTimeDataCommand : Command
{
    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public ITimeService TimeService { get; set; } = null!;

    public override void Execute()
    {
        SaveService.Load<TimeData>(TimeService.DataKey, TimeService.Restore);
        TimeService.Init();
    }
}
