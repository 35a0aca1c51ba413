namespace Shaftwell.Production;

/// <summary>The gold line, whose refinery also gets the ore of the mini mine.</summary>
public sealed class GoldLineModel(Line line) : ProductionLineModel(line)
{
    public MiniMineLineModel MiniMineProductionLine { get; } = new();

    protected override double DeliveredOrePerMinute => base.DeliveredOrePerMinute + MiniMineProductionLine.OrePerMinute;

    protected override double JudgedOrePerMinute => base.JudgedOrePerMinute + MiniMineProductionLine.JudgedOrePerMinute;

    public override void Read(IAbilities units)
    {
        base.Read(units);
        MiniMineProductionLine.Read(units);
    }
}
