namespace Shaftwell.Production;

public enum VehicleType
{
    Dumper = 0,
    Lorry = 1,
    Drone = 2,
    Tanker = 3,
}
