namespace Shaftwell.Vehicles;

/// <summary>The edge over which a bed or a tub is tipped, together with what lies in it.</summary>
/// <param name="edge">Where it is, seen from what carries the parts.</param>
internal sealed class TippingEdge(Vector3 edge)
{
    /// <param name="part">What is tipped.</param>
    /// <param name="place">Where it is while it lies level.</param>
    /// <param name="degrees">How far; less than nothing is to the other side.</param>
    public void Tip(SceneObject part, Vector3 place, float degrees)
    {
        part.Roll = degrees;
        part.Position = edge + Vector3.Transform(place - edge, part.Rotation);
    }
}
