using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>
/// The diamond line. A bulldozer brings its ore heap by heap, and its refinery takes that batch by batch: what does not fit into their
/// stores meanwhile is not dug, or has to wait. Luck brings heaps and diamonds twice.
/// </summary>
public sealed class DiamondLineModel : ProductionLineModel
{
    public const double OrePerDiamond = 3;

    /// <summary>How far the bulldozer goes for a heap, there and back.</summary>
    private const double HeapWay = 65;

    /// <summary>The seconds of a heap in which it waits for the digger, as measured.</summary>
    private const double HeapWait = 2.5;

    /// <summary>However fast it is, there is no heap sooner.</summary>
    private const double LeastSecondsPerHeap = 6.5;

    private const int HeapsPerLayer = 5;

    /// <summary>How many seconds longer the first heap of a layer takes.</summary>
    private const double LayerWait = 14;

    public DiamondLineModel(Line line, IAbilities units)
        : base(line, units, OrePerDiamond / Twice(units, Diamond_ChanceToReceiveDoubleDiamondsAmount))
    {
        var secondsPerHeap = Math.Max(LeastSecondsPerHeap, HeapWait + (HeapWay / units.GetAbility(Diamond_Mine_BulldozerMoveSpeed))
            + (2 * units.GetAbility(Diamond_Mine_BulldozerLoadUnloadDuration)));
        var (usual, first) = (OreWithHeapEvery(secondsPerHeap), OreWithHeapEvery(secondsPerHeap + LayerWait));
        MineOrePerMinute = usual
            - ((usual - first) * (secondsPerHeap + LayerWait) / ((HeapsPerLayer * secondsPerHeap) + LayerWait));
        RefineryOrePerMinute = Math.Min(
            RefineryOrePerMinute * OrePerDiamond,
            units.GetAbility(line.Refinery.Capacity) * 60 / line.Refinery.BatchSeconds);

        // What is too much for the store is lost, and giant heaps are that first.
        double OreWithHeapEvery(double seconds)
        {
            var (ore, room) = (units.GetAbility(line.Mine.Speed), units.GetAbility(line.Mine.Capacity) * 60 / seconds);
            return double.Lerp(Math.Min(ore, room), Math.Min(2 * ore, room), units.GetAbility(Diamond_Mine_GiantOreDumpsChance) / 100);
        }
    }

    /// <summary>What comes of one, as luck has it.</summary>
    private static double Twice(IAbilities units, UpgradeTypes chance) => 1 + (units.GetAbility(chance) / 100);
}
