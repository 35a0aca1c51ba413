namespace Shaftwell.Production;

/// <summary>All managers that the player has or can get.</summary>
public interface IStaffCollectionModel
{
    /// <summary>In the order in which they are saved.</summary>
    List<PersonModel> StaffList { get; set; }
}
