using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>The road of one kind of vehicle between two buildings, and how much goes over it in a minute.</summary>
/// <param name="Amount">How many vehicles there are.</param>
/// <param name="AverageCapacity">What one of them carries on average.</param>
/// <param name="LoadTime">The seconds of one loading.</param>
/// <param name="UnloadTime">The seconds of one unloading.</param>
/// <param name="TravelTime">The seconds of the drive there and back.</param>
/// <param name="Haste">How many times as fast as at first they drive.</param>
public sealed record Transport(
    int Amount, double AverageCapacity, double LoadTime, double UnloadTime, double TravelTime, double Haste = 1)
{
    /// <summary>How long a trolley of the mini mine drives there and back.</summary>
    public const double TrolleySeconds = 65;

    /// <summary>How long one takes at first to leave its place to the next in the queue, as measured.</summary>
    private const double SecondsToMakeRoom = 1.05;

    /// <summary>What a single vehicle brings.</summary>
    public double OneVehiclePerMinute => PerMinute(LoadTime + UnloadTime + TravelTime);

    /// <summary>What all vehicles bring as long as none has to wait.</summary>
    public double VehiclesPerMinute => OneVehiclePerMinute * Amount;

    /// <summary>What gets through: however many vehicles there are, the two places serve one after the other.</summary>
    public double MostPerMinute => Math.Min(
        PerMinute(Math.Max(LoadTime, UnloadTime) + (SecondsToMakeRoom / Haste)), VehiclesPerMinute);

    /// <summary>How often one of them brings that.</summary>
    public double LoadsPerMinute => AverageCapacity > 0 ? MostPerMinute / AverageCapacity : 0;

    /// <summary>The road on which the vehicles of a warehouse drive.</summary>
    public static Transport Of(Fleet fleet, IAbilities units)
    {
        // None brings more at once than there is room for.
        var room = fleet.Stores.Select(units.GetAbility).Append(double.PositiveInfinity).Min();
        var amount = units.GetLevel(fleet.Amount);
        var haste = units.GetAbility(fleet.Speed) / fleet.FirstSpeed;
        return new Transport(
            amount,
            amount < 1 ? 0 : fleet.Sizes.Take(amount).Sum(size => Math.Min(units.GetAbility(size), room)) / amount,
            units.GetAbility(fleet.LoadTime),
            units.GetAbility(fleet.UnloadTime),
            fleet.TravelSeconds / haste,
            haste);
    }

    /// <summary>The rails of the mini mine. The number of its trolleys is an ability, and all have one size.</summary>
    public static Transport OfTrolleys(IAbilities units) => new(
        (int)units.GetAbility(MiniMineTrolleyAmount),
        Math.Min(units.GetAbility(MiniMineTrolleyCapacity), units.GetAbility(MiniMineLargeMine)),
        units.GetAbility(MiniMineNewTools),
        units.GetAbility(MiniMineTrolleyUnloadSpeed),
        TrolleySeconds);

    private double PerMinute(double secondsPerLoad) => AverageCapacity > 0 ? 60 / secondsPerLoad * AverageCapacity : 0;
}
