using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Statistics;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>The statistics of a player who owns some mines.</summary>
internal static class OpenedStatistics
{
    /// <param name="rank">The player's.</param>
    /// <param name="levels">How far he has upgraded each unit.</param>
    /// <param name="full">A building that holds up its line.</param>
    /// <param name="mines">What he has bought.</param>
    public static SceneObject Open(int rank, int levels, UpgradeGroups? full, params UpgradeGroups[] mines)
    {
        var injector = OpenedWindow.Start();
        injector.Get<IMiningPlayerModel>().Level = rank;
        var flow = injector.Get<GameFlowModel>();
        Array.ForEach(mines, mine => flow.GetBuilding(mine)!.Bought = true);

        foreach (var unit in injector.Get<EnvironmentModel>().Units)
        {
            if (Building.Of(unit.Group).BoughtWith is not { } mine || mines.Contains(mine.Group))
            {
                unit.Level = Math.Min(unit.MaxLevel, Math.Max(unit.Level, levels));
            }
        }

        injector.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(typeof(StatisticsWindowView)));

        if (full is { } building)
        {
            Fill(injector.Get<BuildingFullSignal>(), building);
        }

        return new SceneObject("Statistics");
    }

    /// <summary>Reports it full often and long enough for an alert.</summary>
    private static void Fill(BuildingFullSignal signal, UpgradeGroups building)
    {
        foreach (var (isFull, seconds) in new[] { (true, 11), (false, 1), (true, 11), (true, 1) })
        {
            signal.Dispatch(isFull, building);

            for (var passed = 0.0; passed < seconds; passed += 0.1)
            {
                Engine.Host.Current.Step(0.1);
            }
        }
    }
}
