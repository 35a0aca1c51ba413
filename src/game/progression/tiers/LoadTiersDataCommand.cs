using Contexts.Commands;
using Contexts.Injection;
using Engine.Log;
using Engine.Storage;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Progression;

/// <summary>Gives every building the tier that the player has bought.</summary>
public sealed class LoadTiersDataCommand : Command
{
    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    public override void Execute()
    {
        if (SaveService.Load<TiersModel.SaveData>(TiersModel.DataKey, out var save) && IsComplete(save))
        {
            TiersModel.RestoreTierLevels(save);
        }
        else
        {
            TiersModel.ResetTierLevels();
        }

        TiersModel.CheckingValidSave();
        TiersModel.SetUnitModels(EnvironmentModel);
    }

    private static bool IsComplete(TiersModel.SaveData save)
    {
        if (save.TierLevelKeys.Count == save.TierLevelValues.Count)
        {
            return true;
        }

        Journal.Error("The saved tiers are incomplete; every building begins with its first.");
        SafeFile.SetAside(Path.Combine(Engine.Host.Current.DataFolder, TiersModel.DataKey + ".data"));
        return false;
    }
}
