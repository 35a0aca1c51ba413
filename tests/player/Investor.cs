using Shaftwell.Production;
using Wicker.Models;

namespace Player;

/// <summary>Works towards the next mine: first the vehicles that it asks for, then its price.</summary>
public sealed class Investor(
    GameFlowModel mines, EnvironmentModel units, IPlayerModel player, SoftCurrencyIncomeModel income)
{
    /// <summary>How long he does without anything else for a mine.</summary>
    private const double MinutesToSave = 15;

    /// <summary>The mine that his rank allows and that he doesn't have.</summary>
    private BuildingModel? Next => mines.GetBuildings().FirstOrDefault(static mine => !mine.Bought && mine.ValidLevel());

    /// <summary>What to buy for it, if anything.</summary>
    /// <param name="isSaving">Whether he keeps his coins for it.</param>
    public UnitModel? Choose(out bool isSaving)
    {
        isSaving = false;

        if (Next is not { } mine)
        {
            return null;
        }

        var missing = FindMissingVehicle(mine);
        isSaving = (missing?.UpgradeCost ?? mine.Cost) <= player.Coins + (income.IncomePerMinute * MinutesToSave);
        return missing is { } vehicle && vehicle.CanBuy() ? vehicle : null;
    }

    /// <summary>The line before has to have grown: the first condition counts what carries its ore, the second its lorries.</summary>
    private UnitModel? FindMissingVehicle(BuildingModel mine)
    {
        var before = mine.Mine.LineBefore;
        return !mine.Conditions[0].Guard() ? units.GetUnitModel(before.OreVehicles.Amount)
            : !mine.Conditions[1].Guard() ? units.GetUnitModel(before.Lorries.Amount)
            : null;
    }
}
