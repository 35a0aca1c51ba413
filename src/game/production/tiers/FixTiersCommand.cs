using Contexts.Commands;
using Contexts.Injection;
using Engine;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>
/// Works out a tier from the building's units if it can't be right, and all of them when a document says so. Nothing could
/// be bought any more in a building whose units are in another tier.
/// </summary>
public sealed class FixTiersCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    public override void Execute()
    {
        Repair(force: false);

        if (!RemoteConfig.TryGet<FixTier>("tier_negative_value_fix", out var fix))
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
        foreach (var group in TiersModel.TierLevels.Keys.ToList())
        {
            var (lowest, highest) = GetPossibleTiers(group);
            var tier = TiersModel.TierLevels[group];

            if (force || tier < lowest || tier > highest)
            {
                TiersModel.TierLevels[group] = highest;
                TiersModel.Save(true);
            }
        }
    }

    /// <summary>
    /// A unit that is still below a tier could not be bought there, however far ahead the others are. Where all units have just
    /// reached the end of a tier, the next one may have been bought or not.
    /// </summary>
    private (int Lowest, int Highest) GetPossibleTiers(UpgradeGroups group)
    {
        var units = EnvironmentModel.SelectUnitModelsByGroup(group);
        var highest = 1;

        while (highest < TiersModel.MaxTierLevel && units.TrueForAll(unit => unit.IsMax || unit.IsPast(highest)))
        {
            highest++;
        }

        var isJustReached = highest > 1
            && EnvironmentModel.GetTotalUnitLevel(group) <= EnvironmentModel.GetTotalUnitLevelsForTier(group, highest - 1);
        return (isJustReached ? highest - 1 : highest, highest);
    }
}
