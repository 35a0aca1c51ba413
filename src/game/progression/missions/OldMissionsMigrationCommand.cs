using Contexts.Commands;
using Contexts.Injection;
using Engine;
using Shaftwell.Production;

namespace Shaftwell.Progression;

/// <summary>
/// Counts what players had bought before there were missions: they could not buy it a second time, and their rank would
/// never end.
/// </summary>
public sealed class OldMissionsMigrationCommand : Command
{
    private const string Mark = "OldMissionsMigrationCommand_0";

    [Inject]
    public IPrestigeService PrestigeService { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    public override void Execute()
    {
        if (Host.Current.Preferences.GetInt(Mark) != 0)
        {
            return;
        }

        foreach (var mission in PrestigeService.Missions)
        {
            mission.Validate(Math.Max(mission.Amount, CountPurchases(mission) + CountTiers(mission)), append: false);
        }

        Host.Current.Preferences.SetInt(Mark, 1);
    }

    private int CountPurchases(Mission mission) => EnvironmentModel.GetRegister(UnitModelVariations.Upgradable).Values
        .Where(mission.HasTarget)
        .Sum(unit => unit.Level - unit.InitialLevel);

    private int CountTiers(Mission mission) => mission.Kind.Name == "ValidateTiersMission"
        ? mission.Context.Buildings.Sum(building => Math.Max(TiersModel.GetTierLevel(building) - 1, 0))
        : 0;
}
