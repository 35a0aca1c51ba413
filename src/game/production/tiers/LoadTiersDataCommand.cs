using Contexts.Commands;
using Contexts.Injection;
using Engine;
using Engine.Log;
using Engine.Storage;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Gives every building the tier that the player has bought.</summary>
public sealed class LoadTiersDataCommand : Command
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    public override void Execute()
    {
        Saves.Keep("tiers.data", TiersModel.GetSaveData, TiersModel.RestoreTierLevels, TiersModel.ResetTierLevels)
            .When(TiersModel.SaveTiersDataSignal);
        RestoreOldPreference();
        TiersModel.CheckingValidSave();
        TiersModel.SetUnitModels(EnvironmentModel);
    }

    /// <summary>Older versions kept the tiers among the preferences.</summary>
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
            TiersModel.RestoreTierLevels(Json.Read<TiersModel.SaveData>(preferences.GetString(name))!);
            preferences.Delete(name);
            TiersModel.Save(true);
        }
        catch (Exception exception)
        {
            Journal.Error("The tiers of an older version could not be read", exception);
        }
    }
}
