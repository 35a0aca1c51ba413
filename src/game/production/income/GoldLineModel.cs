namespace Shaftwell.Production;

/// <summary>The gold line, whose refinery also gets the ore of the mini mine.</summary>
public sealed class GoldLineModel(Line line, IAbilities units) : ProductionLineModel(line, units)
{
    public MiniMineLineModel MiniMineProductionLine { get; } = new(units);

    protected override double OtherOrePerMinute => MiniMineProductionLine.OrePerMinute;

    protected override double JudgedOrePerMinute => base.JudgedOrePerMinute + MiniMineProductionLine.JudgedOrePerMinute;
}
