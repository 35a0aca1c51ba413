namespace Shaftwell.Production;

/// <summary>The underground mine and its trolleys, which bring their ore to the gold refinery.</summary>
public sealed class MiniMineLineModel(IAbilities units)
{
    private readonly double mineOrePerMinute = units.GetAbility(UpgradeTypes.MiniMineNewMiners);
    private readonly Transport trolleys = Transport.OfTrolleys(units);

    public double OrePerMinute => Math.Min(mineOrePerMinute, trolleys.MostPerMinute);

    public double JudgedOrePerMinute => ProductionLineModel.Narrowest(mineOrePerMinute, trolleys.VehiclesPerMinute);
}
