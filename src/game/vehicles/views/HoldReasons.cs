namespace Shaftwell.Vehicles;

/// <summary>Why a vehicle stands. It drives when nothing holds it.</summary>
[Flags]
internal enum HoldReasons
{
    None = 0,
    Supply = 1,
    Traffic = 2,
    Tutorial = 4,
    Delivery = 8,
}
