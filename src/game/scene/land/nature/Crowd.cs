namespace Shaftwell.Scene;

/// <summary>Remembers what stands where, so that nothing grows into anything else.</summary>
internal sealed class Crowd
{
    private const float CellSize = 4;

    private readonly Dictionary<(int X, int Z), List<Vector2>> cells = [];

    /// <summary>Takes a spot, unless something stands closer than the distance, which is four units at most.</summary>
    public bool TryTake(Vector2 spot, float distance)
    {
        var (x, z) = ((int)MathF.Floor(spot.X / CellSize), (int)MathF.Floor(spot.Y / CellSize));

        for (var column = x - 1; column <= x + 1; column++)
        {
            for (var row = z - 1; row <= z + 1; row++)
            {
                if (cells.TryGetValue((column, row), out var near)
                    && near.Exists(other => Vector2.DistanceSquared(other, spot) < distance * distance))
                {
                    return false;
                }
            }
        }

        if (!cells.TryGetValue((x, z), out var own))
        {
            cells[(x, z)] = own = [];
        }

        own.Add(spot);
        return true;
    }
}
