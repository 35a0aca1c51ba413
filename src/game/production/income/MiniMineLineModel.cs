using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>The underground mine and its trolleys, which bring their ore to the gold refinery.</summary>
public sealed class MiniMineLineModel
{
    public Transport OreTransport { get; } = new TrolleyTransport
    {
        LoadUnit = MiniMineTrolleyUnloadSpeed,
        UnloadUnit = MiniMineTrolleyUnloadSpeed,
        TravelThere = 23,
        TravelBack = 42,
    };

    /// <summary>Counted by the size of the mine, not by its speed.</summary>
    public double MineOrePerMinute { get; private set; }

    public double DugPerMinute { get; private set; }

    /// <summary>Counted by its speed, too.</summary>
    public double JudgedOrePerMinute => OreTransport.Amount == 0 ? 0 : Judgement.Narrowest(
        MineOrePerMinute,
        DugPerMinute,
        OreTransport.Amount * OreTransport.AverageCapacity * 60 / (OreTransport.UnloadTime + 70));

    public double OrePerMinute => Math.Min(
        MineOrePerMinute,
        Math.Min(OreTransport.PlacesPerMinute, OreTransport.VehiclesPerMinute * 0.5));

    public void Read(IAbilities units)
    {
        MineOrePerMinute = units.GetAbility(MiniMineLargeMine);
        DugPerMinute = units.GetAbility(MiniMineNewMiners);
        OreTransport.Read(units);
    }
}
