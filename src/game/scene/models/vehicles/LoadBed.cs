using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What holds the goods of a vehicle: a bed, a tank, a basket. The more it can carry, the larger it stands.</summary>
/// <param name="mesh">What it looks like at first.</param>
/// <param name="hold">How far it grows.</param>
public sealed class LoadBed(Mesh mesh, CargoHold hold) : Part("Bed", mesh, hold.BedPlace)
{
    /// <inheritdoc cref="CargoHold.BedSizeFor"/>
    public Vector3 SizeFor(float bulk) => hold.BedSizeFor(bulk);
}
