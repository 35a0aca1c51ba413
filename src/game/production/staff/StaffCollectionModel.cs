using Wicker.Models;

namespace Shaftwell.Production;

/// <inheritdoc cref="IStaffCollectionModel"/>
public sealed class StaffCollectionModel : Model, IStaffCollectionModel
{
    private List<PersonModel> staffList = [];

    public List<PersonModel> StaffList
    {
        get => staffList;
        set
        {
            staffList = value;

            // At once, not only when there are saved managers: the very first one works from the moment he is hired.
            StaffHeadOffice.Instance.Coworkers = [.. value];
        }
    }
}
