namespace Shaftwell.Production;

/// <summary>What a manager does where he works.</summary>
public sealed class StaffSkill
{
    /// <summary>The text key of the skill.</summary>
    public string Description { get; set; } = "";

    /// <summary>The building he works in.</summary>
    public UpgradeGroups Occupation { get; set; }

    /// <summary>The kind of unit whose value he multiplies.</summary>
    public UpgradeTypes Specialization { get; set; }
}
