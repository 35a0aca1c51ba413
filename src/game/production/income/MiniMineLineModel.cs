using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>The underground mine and its trolleys, which bring their ore to the gold refinery.</summary>
public sealed class MiniMineLineModel
{
    public Transport OreTransport { get; } = new TrolleyTransport
    {
        LoadUnit = MiniMineNewTools,
        UnloadUnit = MiniMineTrolleyUnloadSpeed,
        TravelThere = 23,
        TravelBack = 42,
    };

    public double MineOrePerMinute { get; private set; }

    public double OrePerMinute => Math.Min(MineOrePerMinute, OreTransport.MostPerMinute);

    public double JudgedOrePerMinute =>
        OreTransport.Amount == 0 ? 0 : ProductionLineModel.Narrowest(MineOrePerMinute, OreTransport.VehiclesPerMinute);

    public void Read(IAbilities units)
    {
        MineOrePerMinute = units.GetAbility(MiniMineNewMiners);
        OreTransport.Read(units);
    }
}
