using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>
/// The diamond line. A bulldozer brings its ore heap by heap, and its refinery takes that batch by batch: what does not fit into their
/// stores meanwhile is not dug, or has to wait. Luck brings heaps and diamonds twice.
/// </summary>
public sealed class DiamondLineModel : ProductionLineModel
{
    public const double OrePerDiamond = 3;

    /// <summary>How long its refinery works on a batch.</summary>
    public const double BatchSeconds = 20;

    /// <summary>The seconds of a heap in which the bulldozer waits for the digger, as measured.</summary>
    private const double HeapWait = 5.3;

    /// <summary>How far it goes for a heap, there and back.</summary>
    private const double HeapWay = 65;

    public DiamondLineModel(Line line, IAbilities units)
        : base(line, units, OrePerDiamond / Twice(units, Diamond_ChanceToReceiveDoubleDiamondsAmount))
    {
        var secondsPerHeap = HeapWait + (HeapWay / units.GetAbility(Diamond_Mine_BulldozerMoveSpeed))
            + (2 * units.GetAbility(Diamond_Mine_BulldozerLoadUnloadDuration));
        MineOrePerMinute = Math.Min(
            MineOrePerMinute * Twice(units, Diamond_Mine_GiantOreDumpsChance),
            units.GetAbility(line.Mine.Capacity) * 60 / secondsPerHeap);
        RefineryOrePerMinute = Math.Min(
            RefineryOrePerMinute * OrePerDiamond,
            units.GetAbility(line.Refinery.Capacity) * 60 / BatchSeconds);
    }

    /// <summary>What comes of one, as luck has it.</summary>
    private static double Twice(IAbilities units, UpgradeTypes chance) => 1 + (units.GetAbility(chance) / 100);
}
