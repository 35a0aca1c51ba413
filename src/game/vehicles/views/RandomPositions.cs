namespace Shaftwell.Vehicles;

/// <summary>The seconds of a path at which vehicles may stand when the game begins.</summary>
/// <param name="From">The first one.</param>
/// <param name="To">None lies behind this.</param>
/// <param name="MinStep">From each to the next.</param>
public readonly record struct RandomPositions(float From, float To, float MinStep)
{
    private const int Most = 25;

    /// <summary>All of them, in the order of the road.</summary>
    public List<float> All()
    {
        var positions = new List<float>();
        var next = From;

        do
        {
            positions.Add(next);
            next += MinStep;
        }
        while (next <= To && positions.Count < Most);

        return positions;
    }
}
