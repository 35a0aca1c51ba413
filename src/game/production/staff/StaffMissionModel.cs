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
        set => Count(ref field, value, nameof(TotalCardsStaffAmount));
    }

    public int UpgradedStaff
    {
        get;
        set => Count(ref field, value, nameof(UpgradedStaff));
    }

    public int NumberOfOpenedChests
    {
        get;
        set => Count(ref field, value, nameof(NumberOfOpenedChests));
    }

    private void Count(ref int counter, int value, string name)
    {
        counter = value;
        Update.Raise(name);
    }
}
