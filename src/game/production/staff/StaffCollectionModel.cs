namespace Shaftwell.Production;

/// <inheritdoc cref="IStaffCollectionModel"/>
public sealed class StaffCollectionModel(IManagerWorth worth, IStaffSettingsModel settings) : IStaffCollectionModel
{
    private const int PlacesInBuilding = 3;

    /// <summary>The head office's own list: whoever is put to work counts at once.</summary>
    public List<PersonModel> StaffList
    {
        get => StaffHeadOffice.Instance.Coworkers;
        set => StaffHeadOffice.Instance.Coworkers = value;
    }

    public int HiredStaff => StaffList.Count(static person => person.IsUnlocked);

    public void SetStaffAssign(PersonModel person, bool isAssign)
    {
        person.AssignStaff(isAssign);
        StaffHeadOffice.Instance.UpdateSkillEvent.Raise(person.Skill.Specialization);
        StaffHeadOffice.UpdateEvent.Raise();
    }

    public void AutoAssignStaff(int id)
    {
        if (!settings.IsAutoAssign || StaffList.Find(person => person.Id == id) is not { IsUnlocked: true, Assign: false } candidate)
        {
            return;
        }

        if (CheckFullStaff(candidate) is not { } colleagues)
        {
            SetStaffAssign(candidate, true);
            return;
        }

        // Whoever brings more coins than he would be missed.
        var coins = worth.CoinsOf(candidate);
        var weakest = colleagues.Where(colleague => worth.CoinsOf(colleague) <= coins).MinBy(UseOf);

        if (weakest != null && UseOf(candidate).CompareTo(UseOf(weakest)) > 0)
        {
            SetStaff(weakest, candidate);
        }
    }

    public void AssignStaff(PersonModel person)
    {
        if (CheckFullStaff(person)?.MinBy(static colleague => colleague.Level) is { } beginner)
        {
            SetStaff(beginner, person);
        }
        else
        {
            SetStaffAssign(person, true);
        }
    }

    public void UpgradeStaff(PersonModel person)
    {
        person.BuyUpgrade();
        StaffHeadOffice.Instance.UpdateSkillEvent.Raise(person.Skill.Specialization);
        StaffHeadOffice.UpgradeStaffEvent.Raise();
        StaffHeadOffice.UpdateEvent.Raise();
    }

    private void SetStaff(PersonModel currentStaff, PersonModel nextStaff)
    {
        SetStaffAssign(currentStaff, false);
        SetStaffAssign(nextStaff, true);
    }

    /// <summary>Everybody else at work in his building, if they leave no place for him.</summary>
    private PersonModel[]? CheckFullStaff(PersonModel person)
    {
        PersonModel[] colleagues =
        [
            .. StaffList.Where(other =>
                other.Assign && other != person && other.Skill.Occupation == person.Skill.Occupation),
        ];
        return colleagues.Length >= PlacesInBuilding ? colleagues : null;
    }

    /// <summary>How much somebody helps: not at all next to a better one with the same skill. Among equals, the level and then the rarity count.</summary>
    private static (float Help, int Level, Rarity Rarity) UseOf(PersonModel person)
    {
        var rival = StaffHeadOffice.Instance.FindAtWork(person.Skill.Specialization, without: person);
        return (rival?.Help >= person.Help ? 0 : person.Help, person.Level, person.Rarity);
    }
}
