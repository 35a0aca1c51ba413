namespace Shaftwell.Production;

/// <summary>Knows by how much the managers at work multiply each kind of unit, and tells when that changes.</summary>
public sealed class StaffHeadOffice
{
    private static readonly PerHost<StaffHeadOffice> Office = new(static () => new StaffHeadOffice());

    private readonly Event hire = new();
    private readonly Event updateAnalytic = new();
    private readonly Event update = new();
    private readonly Event upgradeStaff = new();
    private List<PersonModel>? listOfStaff;

    private StaffHeadOffice()
    {
    }

    public static StaffHeadOffice Instance => Office.Value;

    /// <summary>The player has looked through a chest, and knows whom he has hired.</summary>
    public static Event HireEvent => Instance.hire;

    /// <summary>The player reached a new rank.</summary>
    public static Event UpdateAnalyticEvent => Instance.updateAnalytic;

    /// <summary>The managers or their work changed.</summary>
    public static Event UpdateEvent => Instance.update;

    /// <summary>A manager reached a new level.</summary>
    public static Event UpgradeStaffEvent => Instance.upgradeStaff;

    /// <summary>The factor of this kind of unit may have changed. The units hear it first.</summary>
    public Event<UpgradeTypes> UpdateSkillEvent { get; } = new();

    /// <summary>The managers whose skills count: the player's own, as soon as they are handed over.</summary>
    public List<PersonModel> Coworkers
    {
        get => listOfStaff ??= StaffFactory.All();
        set => listOfStaff = value;
    }

    /// <summary>Lets everyone read the factors of all managers anew.</summary>
    public static void UpdateAllStaff()
    {
        foreach (var person in Instance.Coworkers)
        {
            Instance.UpdateSkillEvent.Raise(person.Skill.Specialization);
        }
    }

    /// <summary>The factor of the best manager at work with this skill; factors do not add up.</summary>
    public float GetAffectedMultiplier(UpgradeTypes type) => FindAtWork(type)?.GetCurrentSkillEffect(true) ?? 1;

    /// <summary>Whose skill counts for this kind of unit, if anybody's: next to a master, a beginner changes nothing.</summary>
    /// <param name="type">What the skill changes.</param>
    /// <param name="without">Somebody who is not asked.</param>
    public PersonModel? FindAtWork(UpgradeTypes type, PersonModel? without = null) => Coworkers
        .Where(person => person.Assign && person.Skill.Specialization == type && person != without)
        .MaxBy(static person => person.Help);
}
