using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>
/// The road of one kind of vehicle between two buildings, and how much goes over it in a minute. The road is the same
/// for every player; the rest follows the upgrades.
/// </summary>
public abstract class Transport
{
    /// <summary>The unit whose ability is the seconds of one loading.</summary>
    public UpgradeTypes LoadUnit { get; init; }

    /// <summary>The unit whose ability is the seconds of one unloading.</summary>
    public UpgradeTypes UnloadUnit { get; init; }

    /// <summary>The seconds of the drive with a load, at the first speed.</summary>
    public float TravelThere { get; init; }

    /// <summary>The seconds of the drive back, at the first speed.</summary>
    public float TravelBack { get; init; }

    public int Amount { get; protected set; }

    /// <summary>What one vehicle carries on average.</summary>
    public double AverageCapacity { get; protected set; }

    public double LoadTime { get; private set; }

    public double UnloadTime { get; private set; }

    /// <summary>What the two places let through, however many vehicles there are.</summary>
    public double PlacesPerMinute => PerMinute(Math.Max(LoadTime, UnloadTime));

    /// <summary>What a single vehicle brings.</summary>
    public double OneVehiclePerMinute => PerMinute(LoadTime + UnloadTime + ((TravelThere + TravelBack) / Haste));

    /// <summary>What all vehicles bring as long as none has to wait.</summary>
    public double VehiclesPerMinute => OneVehiclePerMinute * Amount;

    /// <summary>What gets through, whichever of the two holds it up.</summary>
    public double MostPerMinute => Math.Min(PlacesPerMinute, VehiclesPerMinute);

    /// <summary>How many times as fast as at first they drive.</summary>
    protected double Haste { get; set; } = 1;

    public void Read(IAbilities units)
    {
        LoadTime = units.GetAbility(LoadUnit);
        UnloadTime = units.GetAbility(UnloadUnit);
        ReadVehicles(units);
    }

    protected abstract void ReadVehicles(IAbilities units);

    private double PerMinute(double secondsPerLoad) => AverageCapacity > 0 ? 60 / secondsPerLoad * AverageCapacity : 0;
}

/// <summary>Driven by the vehicles of a warehouse.</summary>
public sealed class FleetTransport : Transport
{
    private readonly Fleet fleet;

    public FleetTransport(Fleet fleet)
    {
        this.fleet = fleet;
        (LoadUnit, UnloadUnit) = (fleet.LoadTime, fleet.UnloadTime);
        (TravelThere, TravelBack) = fleet.Travel;
    }

    protected override void ReadVehicles(IAbilities units)
    {
        // None brings more at once than there is room for.
        var room = fleet.Stores.Aggregate(double.PositiveInfinity, (least, store) => Math.Min(least, units.GetAbility(store)));
        Amount = units.GetLevel(fleet.Amount);
        AverageCapacity = Amount < 1 ? 0 : fleet.Sizes.Take(Amount).Sum(size => Math.Min(units.GetAbility(size), room)) / Amount;
        Haste = units.GetAbility(fleet.Speed) / fleet.FirstSpeed;
    }
}

/// <summary>The mini mine's trolleys: their number is an ability, and all have one size.</summary>
public sealed class TrolleyTransport : Transport
{
    protected override void ReadVehicles(IAbilities units)
    {
        Amount = (int)units.GetAbility(MiniMineTrolleyAmount);
        AverageCapacity = Math.Min(units.GetAbility(MiniMineTrolleyCapacity), units.GetAbility(MiniMineLargeMine));
    }
}
