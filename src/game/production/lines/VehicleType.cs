namespace Shaftwell.Production;

public enum VehicleType
{
    Dumper = 0,
    Lorry = 1,
    Drone = 2,
    Tanker = 3,

    /// <summary>Runs on the rails of the mini mine, and belongs to no fleet.</summary>
    Trolley = 4,
}
