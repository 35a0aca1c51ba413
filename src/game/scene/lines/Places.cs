namespace Shaftwell.Scene;

/// <summary>
/// Where everything stands; what belongs to a line is in the file of that line. Plots never change size, so roads and
/// lawns stay when buildings grow.
/// </summary>
public static partial class Places
{
    /// <summary>Every line has a bay for its lorries around it.</summary>
    public static readonly Place Exchange = new(-19, -26.2f, -22) { Plot = new(13, 12), Yard = 3 };

    /// <summary>Two sides of a building that turns like this are seen.</summary>
    private const float Turned = -26;

    /// <summary>All that needs level ground.</summary>
    public static IReadOnlyList<Place> All => field ??=
        [Exchange, .. SiteLine.All.SelectMany(static line => line.Plots)];
}
