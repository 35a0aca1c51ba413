using Contexts.Injection;
using Shaftwell.Production;

namespace Shaftwell.Progression;

/// <summary>
/// What the site earns in the first minute of a rank. All upgrades are gone then, but managers, boosters and mines make it
/// more than it was at the rank before.
/// </summary>
public sealed class RankStart
{
    [Inject]
    public SoftCurrencyIncomeModel IncomeModel { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    /// <summary>Coins in a minute when the player's rank began, 0 if nobody knows.</summary>
    public double Income { get; private set; }

    /// <summary>The same for his next rank, if it began now.</summary>
    public double NextIncome => IncomeModel.Count(
        new FirstAbilities(EnvironmentModel, GameFlowModel.GetOwnVehicles().ToHashSet()));

    /// <summary>A new rank begins.</summary>
    public void Begin() => Income = NextIncome;

    public void Restore(double income) => Income = income;
}
