using Contexts.Commands;
using Engine.Storage;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Gives every building the tier that the player has bought.</summary>
public sealed class LoadTiersDataCommand(
    SaveService saves, TiersModel tiersModel, EnvironmentModel environmentModel, SaveTiersDataSignal changed)
    : Command
{
    public override void Execute()
    {
        saves.Keep(TiersModel.FileName, tiersModel.GetSaveData, tiersModel.RestoreTierLevels, tiersModel.ResetTierLevels)
            .When(changed);
        RestoreOldPreference();
        tiersModel.CheckingValidSave();
        tiersModel.SetUnitModels(environmentModel);
    }

    /// <summary>Older versions kept the tiers among the preferences, in the record of a <c>TEMPTierManager</c>.</summary>
    private void RestoreOldPreference()
    {
        const string name = "tiersData";
        var preferences = Host.Current.Preferences;

        if (!preferences.Has(name))
        {
            return;
        }

        try
        {
            tiersModel.RestoreTierLevels(Json.Read<TiersModel.SaveData>(preferences.GetString(name))!);
            preferences.Delete(name);
            tiersModel.Save();
        }
        catch (Exception exception)
        {
            Journal.Error($"Couldn't load TEMPTierManager.SaveData. Loading TiersModel.SaveData...{exception.Message}");
        }
    }
}
