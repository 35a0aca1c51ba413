namespace Shaftwell.Production;

/// <summary>By how much the managers at work change one unit.</summary>
public sealed class StaffEffects
{
    private readonly UpgradeTypes abilitySkill;
    private readonly UpgradeTypes priceSkill;

    public StaffEffects(UpgradeTypes type, UpgradeGroups group)
    {
        abilitySkill = SkillFor(type);
        priceSkill = Building.Of(group).PriceSkill;
    }

    /// <summary>The factor on what the unit can do.</summary>
    public float OnAbility { get; private set; } = 1;

    /// <summary>The factor on what its levels cost.</summary>
    public float OnPrice { get; private set; } = 1;

    /// <summary>Which skill of a manager changes what a unit can do.</summary>
    /// <remarks>Vehicles have no managers of their own: theirs looks after all vehicles of the warehouse.</remarks>
    public static UpgradeTypes SkillFor(UpgradeTypes type) => Fleet.WithSize(type)?.SizeSkill ?? type;

    /// <summary>The first unit that a skill changes: of a fleet, the size of its first vehicle.</summary>
    public static UpgradeTypes FirstUnitOf(UpgradeTypes skill) =>
        Fleet.All.FirstOrDefault(fleet => fleet.SizeSkill == skill)?.Sizes[0] ?? skill;

    /// <summary>Reads both factors again, if a skill changes one of them.</summary>
    /// <returns>Whether one of them has changed.</returns>
    public bool RecalculateStaffSkillEffect(UpgradeTypes skill)
    {
        if (skill != abilitySkill && skill != priceSkill)
        {
            return false;
        }

        var before = (OnAbility, OnPrice);
        OnAbility = StaffHeadOffice.Instance.GetAffectedMultiplier(abilitySkill);

        // Of this skill alone, 1.2 takes 20 % off.
        OnPrice = priceSkill == UpgradeTypes.None ? 1 : 2 - StaffHeadOffice.Instance.GetAffectedMultiplier(priceSkill);
        return before != (OnAbility, OnPrice);
    }
}
