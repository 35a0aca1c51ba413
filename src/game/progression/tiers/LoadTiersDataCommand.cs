using System.Text.Json;
using Contexts.Commands;
using Contexts.Injection;
using Engine;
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
        if ((TakeOldPreference() ?? LoadFile()) is { } save)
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

    /// <summary>Older versions kept the tiers among the preferences.</summary>
    private static TiersModel.SaveData? TakeOldPreference()
    {
        const string name = "tiersData";
        var preferences = Host.Current.Preferences;

        if (!preferences.Has(name))
        {
            return null;
        }

        try
        {
            var save = Json.Read<TiersModel.SaveData>(preferences.GetString(name));
            preferences.Delete(name);
            return save;
        }
        catch (JsonException exception)
        {
            Journal.Error("The tiers of an older version could not be read", exception);
            return null;
        }
    }

    private TiersModel.SaveData? LoadFile()
    {
        if (!SaveService.Load<TiersModel.SaveData>(TiersModel.DataKey, out var save))
        {
            return null;
        }

        if (save.TierLevelKeys.Count == save.TierLevelValues.Count)
        {
            return save;
        }

        Journal.Error("The saved tiers are incomplete; every building begins with its first.");
        SafeFile.SetAside(Path.Combine(Host.Current.DataFolder, TiersModel.DataKey + ".data"));
        return null;
    }
}
