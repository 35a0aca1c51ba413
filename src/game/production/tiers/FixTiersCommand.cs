using Contexts.Commands;
using Contexts.Injection;
using Engine;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>Works out all tiers from the units again, when a document says that saved ones are wrong.</summary>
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
            TiersModel.TierLevels.Keys.ToList().ForEach(Repair);
            preferences.SetInt(fix.Name, repairs + 1);
        }
    }

    private void Repair(UpgradeGroups group)
    {
        var levels = EnvironmentModel.GetTotalUnitLevel(group);

        for (var tier = 1; tier <= TiersModel.MaxTierLevel; tier++)
        {
            var full = EnvironmentModel.GetTotalUnitLevelsForTier(group, tier);

            if (levels <= full)
            {
                TiersModel.TierLevels[group] = Math.Min(levels == full ? tier + 1 : tier, TiersModel.MaxTierLevel);
                break;
            }
        }

        TiersModel.Save(true);
    }
}
