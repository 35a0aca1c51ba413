namespace Shaftwell.Scene;

/// <summary>
/// The lie of the land. It follows from one field, the distance to whatever needs room: close to roads, buildings and
/// the shore the soil is bare, further off lie lawns, and far from everything rise hills.
/// </summary>
internal sealed class Terrain
{
    public const int Steps = 4;

    /// <summary>Nothing rises further away from everything than this.</summary>
    private const float FarAway = 26;

    private const float RoadRoom = 2.75f;
    private const float RailRoom = 1.2f;
    private const float ShoreRoom = 3.6f;

    /// <summary>The lawns, then the steps of the hills.</summary>
    private static readonly StepRule[] StepRules =
    [
        new(0.95f, 0.4f, 0.4f, 20),
        new(7, 2.2f, 2.6f, 150),
        new(12.5f, 2.6f, 5.4f, 150),
        new(18, 2.6f, 8.2f, 150),
    ];

    private readonly GroundField shore = GroundField.Depth(Coast.Shore);
    private readonly GroundField clearance;
    private readonly Dictionary<Landscape, GroundField> depths;
    private readonly Dictionary<Landscape, GroundField[]> steps;

    public Terrain()
    {
        clearance = shore.Change(depth => MathF.Min(FarAway, depth - ShoreRoom));
        KeepClear();
        depths = MeasureDepths();
        var (ripples, waves) = (new GroundField(Wobble), new GroundField(spot => Wobble(spot * 0.8f)));
        steps = Landscape.All.ToDictionary(landscape => landscape, landscape => Rise(landscape, ripples, waves));
    }

    /// <summary>The height of a step's top.</summary>
    public static float Height(int step) => StepRules[step].Height;

    /// <summary>A slow wave that makes straight things look grown.</summary>
    public static float Wobble(Vector2 spot) =>
        0.5f * (MathF.Sin((spot.X * 0.19f) + (1.7f * MathF.Sin(spot.Y * 0.11f)))
            + MathF.Sin((spot.Y * 0.23f) + (1.3f * MathF.Sin((spot.X * 0.13f) + 2))));

    /// <summary>The distance to the nearest road, building or shore.</summary>
    public float Clearance(Vector2 spot) => clearance.At(spot);

    public Landscape LandscapeAt(Vector2 spot) =>
        Landscape.All.FirstOrDefault(landscape => depths[landscape].At(spot) > 0, Landscape.Grassland);

    /// <summary>How far it is to the next landscape.</summary>
    public float DistanceToBorder(Vector2 spot) => depths[LandscapeAt(spot)].At(spot);

    /// <summary>The lawns of a landscape, or its hills from the first step up.</summary>
    public IReadOnlyList<GroundPiece> Areas(Landscape landscape, int step) =>
        Contours.Of(steps[landscape][step], StepRules[step].SmallestArea);

    /// <summary>The bare ground of a landscape.</summary>
    public IReadOnlyList<GroundPiece> Soil(Landscape landscape) =>
        Contours.Of(depths[landscape].Merge(shore - 0.9f, MathF.Min), StepRules[0].SmallestArea);

    /// <summary>The height of the lawn or hill at a spot; nothing on bare soil and too close to an edge.</summary>
    public float? Stand(Vector2 spot, float margin)
    {
        if (Clearance(spot) < 0)
        {
            return null;
        }

        var fields = steps[LandscapeAt(spot)];

        for (var step = Steps - 1; step > 0; step--)
        {
            var inside = fields[step].At(spot);

            if (inside > 1.25f + margin)
            {
                return Height(step);
            }

            if (inside > -0.9f - margin)
            {
                return null;
            }
        }

        return fields[0].At(spot) > 0.5f + margin ? Height(0) : null;
    }

    private static Dictionary<Landscape, GroundField> MeasureDepths()
    {
        // Several lines may lie in one landscape, each within its border.
        var depths = SiteLine.All
            .Where(static line => line.Landscape != Landscape.Grassland && line.Border != null)
            .GroupBy(static line => line.Landscape, static line => GroundField.Depth(line.Border!))
            .ToDictionary(static land => land.Key, Unite);
        depths[Landscape.Grassland] = Unite(depths.Values) * -1;
        return depths;

        static GroundField Unite(IEnumerable<GroundField> parts) =>
            parts.Aggregate(static (one, other) => one.Merge(other, MathF.Max));
    }

    /// <summary>Above zero lies a step of a landscape, for each of the steps.</summary>
    private GroundField[] Rise(Landscape landscape, GroundField ripples, GroundField waves)
    {
        var depth = depths[landscape].Smooth(4);
        var lawn = clearance.Smooth(2).Merge(depth - 0.4f, SoftMinimum);
        var hill = clearance.Merge(depth, MathF.Min).Smooth(8);
        return [.. StepRules.Select((rule, step) => step == 0 ? Wave(lawn, ripples, rule) : Wave(hill, waves, rule))];

        static GroundField Wave(GroundField field, GroundField wave, StepRule rule) =>
            field + (wave * rule.Wobble) - rule.Distance;
    }

    private void KeepClear()
    {
        foreach (var road in HaulRoads.All.Where(road => road.Roadway != Roadway.Air))
        {
            var isRailway = road.Roadway == Roadway.Rails;

            foreach (var point in road.Points.Where(point => !isRailway || point.Y > HaulRoads.TrolleyPortal))
            {
                KeepClear(point, isRailway ? RailRoom : RoadRoom);
            }
        }

        foreach (var place in Places.All)
        {
            clearance.Lower(place.Spot, FarAway + place.Yard + (place.Plot.Length() / 2), place.DistanceTo);
        }

        foreach (var (middle, room) in Landmarks.Rooms)
        {
            KeepClear(middle, room);
        }
    }

    private void KeepClear(Vector2 middle, float room) =>
        clearance.Lower(middle, FarAway + room, spot => Vector2.Distance(spot, middle) - room);

    /// <summary>Like the lesser of both, but where they meet the corner is round.</summary>
    private static float SoftMinimum(float one, float other)
    {
        const float roundness = 3;
        var overlap = MathF.Max(roundness - MathF.Abs(one - other), 0) / roundness;
        return MathF.Min(one, other) - (overlap * overlap * roundness / 4);
    }

    /// <param name="Distance">How far from everything it begins.</param>
    /// <param name="Wobble">How far its edge strays from that.</param>
    /// <param name="Height">The height of its top.</param>
    /// <param name="SmallestArea">What is smaller is left out.</param>
    private sealed record StepRule(float Distance, float Wobble, float Height, float SmallestArea);
}
