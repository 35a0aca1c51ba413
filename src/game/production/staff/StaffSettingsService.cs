using System.Text.Json.Serialization;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>Keeps the settings of the managers' window.</summary>
public sealed class StaffSettingsService(IStaffSettingsModel settings) : IModel
{
    public TextEvent Update => settings.Update;

    public StaffSettingsSave GetSaves() => new(settings.IsAutoAssign, settings.CurrentSorting);

    public void Restore(StaffSettingsSave save)
    {
        settings.IsAutoAssign = save.IsAutoAssign;
        settings.CurrentSorting = save.CurrentSorting;
    }

    public sealed record StaffSettingsSave(
        [property: JsonRequired, JsonPropertyName("isAutoAssing")] bool IsAutoAssign,
        [property: JsonRequired, JsonPropertyName("currentSorting")] SortingTypes CurrentSorting);
}
