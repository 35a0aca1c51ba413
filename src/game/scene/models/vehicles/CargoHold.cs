namespace Shaftwell.Scene;

/// <summary>Where goods lie on the vehicles of a kind, and how that grows with what a vehicle can carry.</summary>
/// <param name="Place">Where they lie at first, on every model.</param>
/// <param name="BedRoom">By what share of its first size the bed can grow to each side.</param>
/// <param name="GoodsRoom">The same for a full load.</param>
/// <param name="Floor">How high they lie over the foot of the bed, which stays where it is: they rise with their floor.</param>
public sealed record CargoHold(Vector3 Place, Vector3 BedRoom, Vector3 GoodsRoom, float Floor = 0)
{
    /// <summary>Of the foot of the bed.</summary>
    public Vector3 BedPlace => Place - new Vector3(0, Floor, 0);

    /// <param name="bulk">What the vehicle can carry: 0 for the least of its fleet, 1 for the most.</param>
    public Vector3 BedSizeFor(float bulk) => Vector3.One + (bulk * BedRoom);

    /// <inheritdoc cref="BedSizeFor"/>
    public Vector3 GoodsSizeFor(float bulk) => Vector3.One + (bulk * GoodsRoom);

    /// <inheritdoc cref="BedSizeFor"/>
    public Vector3 PlaceFor(float bulk) => BedPlace + new Vector3(0, Floor * BedSizeFor(bulk).Y, 0);
}
