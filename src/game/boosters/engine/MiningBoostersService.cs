using Shaftwell.Production;
using Shaftwell.Returning;
using Shaftwell.Rewards;

namespace Shaftwell.Boosters;

/// <summary>Finds the numbers of the site that a booster changes.</summary>
public sealed class MiningBoostersService(
    EnvironmentModel environment, IFastForward fastForward, WelcomeBonusModel welcomeBonus)
    : BoostersService
{
    protected override bool TryExtractBoostModifierProviders(
        IBooster iBooster,
        out IReadOnlyList<BoostModifierProvider> providers)
    {
        providers = [];

        if (iBooster is not IMiningBooster booster)
        {
            Journal.Error("Failed extract AbilityProviders. Booster is not IMiningBooster.");
            return false;
        }

        if (booster is { AffectedUpgradeTypes: [], AffectedUpgradeGroups: [], AffectedSpecials: [] })
        {
            Journal.Error(
                "At least one affected entity should be defined. Check if it assigned in config OR check code.");
            return false;
        }

        IEnumerable<IBoostable> affected =
        [
            .. booster.AffectedUpgradeTypes.SelectMany(FindUnit),
            .. booster.AffectedUpgradeGroups.SelectMany(FindUnits),
            .. booster.AffectedSpecials.SelectMany(FindSpecial),
        ];
        providers = [.. affected.SelectMany(boostable => FindProvider(boostable, iBooster.BoosterTarget))];

        if (providers.Count == 0)
        {
            Journal.Error("Something went wrong. providers.Count == 0 after extraction finished.");
        }

        return providers.Count > 0;
    }

    private static IEnumerable<BoostModifierProvider> FindProvider(IBoostable boostable, BoosterTargets target)
    {
        if (boostable.TryGetBoostModifierProvider(target, out var provider))
        {
            return [provider];
        }

        Journal.Error($"Failed get ability provider from {boostable.GetType().Name}");
        return [];
    }

    private IEnumerable<IBoostable> FindUnit(UpgradeTypes type)
    {
        if (environment.TryGetUnitModel(type, out var unit))
        {
            return [unit];
        }

        Journal.Error($"Unit model not exists: {type}");
        return [];
    }

    private IEnumerable<IBoostable> FindUnits(UpgradeGroups group)
    {
        var units = environment.SelectUnitModelsByGroup(group);

        if (units.Count == 0)
        {
            Journal.Error($"Haven't found any unit models of UpgradeGroup {group}");
        }

        return units;
    }

    private IEnumerable<IBoostable> FindSpecial(string name) => name switch
    {
        "fast_forward_boost" => [fastForward],
        "welcome_bonus_boost" => [welcomeBonus],
        _ => [],
    };
}
