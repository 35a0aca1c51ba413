using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>
/// Works out a tier from the building's units if it can't be right or its record was lost, and all of them when a document
/// says so. Otherwise a building keeps the tier that was bought, even where an update sells other levels in it.
/// </summary>
public sealed class FixTiersCommand(
    IRemoteConfig remoteConfig, TiersModel tiersModel, EnvironmentModel environmentModel)
    : Command
{
    public override void Execute()
    {
        Repair(force: false);

        if (!remoteConfig.TryGet<FixTier>("tier_negative_value_fix", out var fix))
        {
            return;
        }

        var preferences = Host.Current.Preferences;
        var repairs = preferences.GetInt(fix.Name);
        preferences.SetInt(fix.Name, repairs);

        // A repair that has begun is brought to its end, even if it is switched off meanwhile.
        if ((repairs > 0 || fix.IsActive) && repairs < fix.TimesFix)
        {
            Repair(force: true);
            preferences.SetInt(fix.Name, repairs + 1);
        }
    }

    private void Repair(bool force)
    {
        foreach (var (group, tier) in tiersModel.TierLevels.ToList())
        {
            if (!force && tiersModel.IsRestored && tier is >= 1 and <= TiersModel.MaxTierLevel)
            {
                LiftUnits(group, tier);
            }
            else if (GetHighestTier(group) is var highest && tier != highest)
            {
                tiersModel.TierLevels[group] = highest;
                tiersModel.Save();
            }
        }
    }

    /// <summary>Whoever has a tier had finished the one before. What is short of that now could not be bought any more.</summary>
    private void LiftUnits(UpgradeGroups group, int tier)
    {
        foreach (var unit in environmentModel.SelectUnitModelsByGroup(group).Where(unit => !unit.IsMax && !unit.IsPast(tier - 1)))
        {
            unit.Level = unit.AmountInTiers(tier - 1);
        }
    }

    /// <summary>
    /// The last tier that the building can have: a unit that is still below it could not be bought there, however far ahead the
    /// others are.
    /// </summary>
    private int GetHighestTier(UpgradeGroups group)
    {
        var units = environmentModel.SelectUnitModelsByGroup(group);
        var highest = 1;

        while (highest < TiersModel.MaxTierLevel && units.TrueForAll(unit => unit.IsMax || unit.IsPast(highest)))
        {
            highest++;
        }

        return highest;
    }
}
