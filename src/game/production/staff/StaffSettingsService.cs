using System.Text.Json.Serialization;
using Contexts.Injection;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>Keeps the settings of the managers' window. Whoever changes one of them raises its update.</summary>
public sealed class StaffSettingsService : Model
{
    [Inject]
    public IStaffSettingsModel Settings { get; set; } = null!;

    public StaffSettingsSave GetSaves() => new(Settings.IsAutoAssign, Settings.CurrentSorting);

    public void Restore(StaffSettingsSave save)
    {
        Settings.IsAutoAssign = save.IsAutoAssign;
        Settings.CurrentSorting = save.CurrentSorting;
    }

    public sealed record StaffSettingsSave(
        [property: JsonRequired, JsonPropertyName("isAutoAssing")] bool IsAutoAssign,
        [property: JsonRequired, JsonPropertyName("currentSorting")] SortingTypes CurrentSorting);
}
