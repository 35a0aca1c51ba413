/*
 * Prepares a game whose statistics are worth looking at, then opens their window. Mines are marked
 * as bought first, then each building that needs no mine, or whose mine is among them, gets its
 * upgrades. If a building is to hold up its line, that is played out after the window was asked
 * for, by signals and steps of the current host's clock.
 */
using Engine;
using Engine.Scene;
using Shaftwell;
using Shaftwell.Production;
using Shaftwell.Statistics;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>The statistics of a player who owns some mines.</summary>
internal static class OpenedStatistics
{
    /// <param name="rank">The player's.</param>
    /// <param name="tier">That of his buildings, of which he has bought a part.</param>
    /// <param name="full">A building that holds up its line.</param>
    /// <param name="mines">What he has bought.</param>
    public static SceneObject Open(int rank, int tier, UpgradeGroups? full, params UpgradeGroups[] mines)
    {
        var game = OpenedWindow.Start();
        game.Get<IMiningPlayerModel>().Level = rank;
        var flow = game.Get<GameFlowModel>();
        Array.ForEach(mines, mine => flow.GetBuilding(mine)!.Bought = true);

        foreach (var building in Building.All)
        {
            // A building whose mine was not bought keeps the levels it started with.
            if (building.BoughtWith is not { } mine || mines.Contains(mine.Group))
            {
                Upgrade(game, building, tier);
            }
        }

        game.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(typeof(StatisticsWindowView)));

        if (full is { } busy)
        {
            Fill(game.Get<BuildingFullSignal>(), busy);
        }

        return new SceneObject("Statistics");
    }

    private static void Upgrade(GameRoot game, Building building, int tier)
    {
        var units = game.Get<EnvironmentModel>();

        foreach (var fleet in building.Fleets)
        {
            units.GetUnitModel(fleet.Amount)!.Level = tier;
            // With tier 3 the first three sizes are set to level 36.
            fleet.Sizes.Take(tier).ToList().ForEach(size => units.GetUnitModel(size)!.Level = 12 * tier);
        }

        // Warehouses get their fleets' levels only, no tier and no unit levels.
        if (building.IsWarehouse)
        {
            return;
        }

        game.Get<TiersModel>().TierLevels[building.Group] = tier;

        foreach (var (i, unit) in units.SelectUnitModelsByGroup(building.Group).Index())
        {
            // Spreads the units over the tier by their index: if tiers 1 and 2 ended at 10 and 30,
            // begin would be 11 and four units would get 11, 15, 20 and 25. None reaches the end
            // that way, and Max keeps a unit from losing levels.
            var begin = tier > 1 ? unit.AmountInTiers(tier - 1) + 1 : unit.Level;
            unit.Level = Math.Max(unit.Level, begin + ((unit.AmountInTiers(tier) - begin) * (i % 4) / 4));
        }
    }

    /// <summary>Reports it full often and long enough for an alert.</summary>
    private static void Fill(BuildingFullSignal signal, UpgradeGroups building)
    {
        // Full for 11 seconds, free for 1 and full for 12, so the building is still full at the
        // end. The signal goes out once per phase, and the small steps let the game live through
        // the time between.
        foreach (var (isFull, seconds) in new[] { (true, 11), (false, 1), (true, 12) })
        {
            signal.Dispatch(isFull, building);

            for (var passed = 0.0; passed < seconds; passed += 0.1)
            {
                Host.Current.Step(0.1);
            }
        }
    }
}
