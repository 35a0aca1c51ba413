using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>How the player wants to see his managers, and whether they look for work by themselves.</summary>
public interface IStaffSettingsModel : IModel
{
    bool IsAutoAssign { get; set; }

    /// <summary>The order; after the last one comes the first again.</summary>
    SortingTypes CurrentSorting { get; set; }
}

/// <inheritdoc cref="IStaffSettingsModel"/>
public sealed class StaffSettingsModel : Model, IStaffSettingsModel
{
    public bool IsAutoAssign
    {
        get;
        set => Set(ref field, value);
    } = true;

    public SortingTypes CurrentSorting
    {
        get;
        set => Set(ref field, Enum.IsDefined(value) ? value : SortingTypes.Level);
    } = SortingTypes.Level;
}

public enum SortingTypes
{
    Level = 1,
    Rarity = 2,
    Buildings = 3,
}
