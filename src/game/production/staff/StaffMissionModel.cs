using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>Counts what missions want to know of the player and his managers.</summary>
public interface IStaffMissionModel : IModel
{
    /// <summary>The cards that he has ever got.</summary>
    int TotalCardsStaffAmount { get; set; }

    /// <summary>The levels that he has bought.</summary>
    int UpgradedStaff { get; set; }

    int NumberOfOpenedChests { get; set; }
}

/// <inheritdoc cref="IStaffMissionModel"/>
public sealed class StaffMissionModel : Model, IStaffMissionModel
{
    public int TotalCardsStaffAmount
    {
        get;
        set => Set(ref field, value);
    }

    public int UpgradedStaff
    {
        get;
        set => Set(ref field, value);
    }

    public int NumberOfOpenedChests
    {
        get;
        set => Set(ref field, value);
    }
}
