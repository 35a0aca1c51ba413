namespace Shaftwell.Scene;

/// <summary>
/// The digger mills each layer in four lanes from the foot of the ramp to the south, to the east and back. It goes home
/// along the western side, so that it never meets the bulldozer. The deeper it works, the farther it keeps from the southern wall: otherwise that
/// would hide it from the player.
/// </summary>
public static class DiamondMineDigRoutes
{
    private const float LastLane = -64;
    private const float StepFromWall = 0.25f;

    /// <summary>
    /// How far from the eastern end of each lane chunks drop off, in the order in which the digger gets there. They fall
    /// near the column of the ramp; on the first lane that still ends there.
    /// </summary>
    private static readonly float[][] Drops = [[], [2.8f, 6.5f], [2.1f], [2.8f, 6.5f]];

    /// <summary>A route for each layer.</summary>
    public static IReadOnlyList<DiamondDiggerPath> All { get; } =
        [.. Enumerable.Range(0, Quarry.Layers).Select(Create)];

    private static DiamondDiggerPath Create(int layer)
    {
        var (floor, middle) = (PitPlan.Floor(layer), Quarry.Diamond.Middle.X);
        var start = Start(layer);
        var points = new List<Vector3> { start with { Y = Quarry.Diamond.LayerHeight(layer) } };
        var chunks = new List<int>();
        Drive(start.X + 0.4f, (start.Z + LaneZ(layer, 0)) / 2);

        for (var lane = 0; lane < Drops.Length; lane++)
        {
            var z = LaneZ(layer, lane);
            var half = HalfLane(layer, z);
            var heading = lane % 2 == 0 ? half : -half;
            Drive(middle - heading, z);

            foreach (var distance in Drops[lane])
            {
                chunks.Add(points.Count);
                Drive(middle + half - distance, z);
            }

            Drive(middle + heading, z);
        }

        // The last group of layers is dug for ever.
        var next = Start(layer + 1 < Quarry.Layers ? layer + 1 : Quarry.Layers - Quarry.SubLevelCount);
        Drive(next.X, LaneZ(layer, Drops.Length - 1) - 3);
        Drive(next.X, next.Z + 1);
        Drive(next.X, next.Z);
        return new DiamondDiggerPath(new Track(points), chunks, points.Count - 2);

        void Drive(float x, float z) => points.Add(new Vector3(x, floor, z));
    }

    /// <summary>At the western end of the second lane: the first one begins beside it.</summary>
    private static Vector3 Start(int layer) => new(31.4f + (0.05f * layer), 0, LaneZ(layer, 1));

    private static float LaneZ(int layer, int lane) =>
        float.Lerp(PitPlan.RampFoot(layer).Z + 1.95f, LastLane - (StepFromWall * layer), lane / (Drops.Length - 1f));

    /// <summary>Half the way that there is on a lane: the floor is a circle that shrinks and moves south.</summary>
    private static float HalfLane(int layer, float z)
    {
        var (radius, middle) = (11.4f - (0.15f * layer), Quarry.Diamond.Middle.Y + (0.25f * layer));
        return MathF.Sqrt((radius * radius) - ((z - middle) * (z - middle))) - PitPlan.CutRadius - PitPlan.CutReach;
    }
}
