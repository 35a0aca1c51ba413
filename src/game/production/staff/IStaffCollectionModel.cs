namespace Shaftwell.Production;

/// <summary>All managers that the player has or can get.</summary>
public interface IStaffCollectionModel
{
    List<PersonModel> StaffList { get; set; }

    /// <summary>How many of them the player has hired.</summary>
    int HiredStaff { get; }

    /// <summary>Lets a manager work, or lets him go, wherever there is room for him.</summary>
    void SetStaffAssign(PersonModel person, bool isAssign);

    /// <summary>Puts a manager to work as the player wishes. In a full building the one of the lowest level goes.</summary>
    void AssignStaff(PersonModel person);

    /// <summary>Gives a manager his next level, for which he has the cards.</summary>
    void UpgradeStaff(PersonModel person);

    /// <summary>
    /// Puts a manager to work if the player leaves that to the game, and his building has a free place, or somebody there who helps less and
    /// brings no more coins.
    /// </summary>
    void AutoAssignStaff(int id);
}
