namespace Shaftwell.Production;

/// <summary>All managers that the player has or can get.</summary>
public interface IStaffCollectionModel
{
    List<PersonModel> StaffList { get; set; }

    /// <summary>Puts a manager to work, or lets him go.</summary>
    void SetStaffAssign(PersonModel person, bool isAssign);

    /// <summary>Puts a manager to work if his building has a free place, or if he helps more than somebody there.</summary>
    void AutoAssignStaff(int id);
}
