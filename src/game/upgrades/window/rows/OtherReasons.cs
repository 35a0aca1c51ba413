using Contexts.Injection;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>What a price says that brings too few coins for what it costs: what it waits for, or else what it is good for.</summary>
public sealed class OtherReasons
{
    /// <summary>So near to its end a mission is a reason for each purchase that it counts.</summary>
    private const int FewSteps = 10;

    [Inject]
    public Obstacles Obstacles { get; set; } = null!;

    [Inject]
    public Assortment Assortment { get; set; } = null!;

    [Inject]
    public Prospects Prospects { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public PrestigeService Missions { get; set; } = null!;

    /// <summary>The first that holds.</summary>
    /// <param name="unit">What is for sale.</param>
    /// <param name="gain">The coins a minute that come with it.</param>
    public Reason Find(UnitModel unit, double gain)
    {
        var building = Building.Of(unit.Group);
        return Obstacles.FindFor(unit) is { } missing
                ? new(Localization.GetTranslation("upgrade_needs", UpgradeNames.Of(missing)), PictureOfSeller(missing, unit.Group))
            : gain > 0 ? new(AbilityText.PerMinute(gain))
            : FindMission(unit) is { } mission
                ? new(Localization.GetTranslation("upgrade_for_mission", mission.ProgressText), Icons.Star)
            : UnitUse.Of(unit.Type, building) is { } use ? new(use)
            : Assortment.AllowsNextTier(building) ? OfTier(Tiers.GetTierLevel(building.Group) + 1)
            : new(Localization.GetTranslation("upgrade_enough"));
    }

    /// <summary>A tier brings nothing itself. What he earns with the first upgrade after that is known before.</summary>
    public Reason? FindForTier(Building building) => Prospects.GainAfterNextTier(building) is >= 1 and var gain
        ? OfLater(gain)
        : null;

    /// <summary>It leads to the next tier of its building.</summary>
    public static Reason OfTier(int? tier) => new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp);

    /// <summary>It brings coins together with what comes next.</summary>
    public static Reason OfLater(double gain) => new(Localization.GetTranslation("upgrade_then", AbilityText.PerMinute(gain)));

    /// <summary>Several buildings may sell what bears the same name, and so a picture tells which one does, unless it is this one.</summary>
    private static Sprite? PictureOfSeller(UnitModel unit, UpgradeGroups here) =>
        unit.Group == here ? null : BuildingLook.Of(unit.Group).Icon;

    /// <summary>Of several the one that he reaches first.</summary>
    private Mission? FindMission(UnitModel unit) => Missions.Missions
        .Where(mission => !mission.IsComplete && mission.Target - mission.Amount <= FewSteps && mission.AsksFor(unit))
        .MinBy(static mission => mission.Target - mission.Amount);
}
