namespace Shaftwell.Scene;

/// <summary>What can be done to closed outlines on the ground.</summary>
internal static class OutlineChanges
{
    /// <summary>The outline moved outwards; how far is asked for each of its points.</summary>
    public static Vector2[] Widen(this IReadOnlyList<Vector2> outline, Func<Vector2, float> distance)
    {
        var direction = Outlines.SignedArea(outline) > 0 ? 1 : -1;
        var wide = new Vector2[outline.Count];

        for (var i = 0; i < wide.Length; i++)
        {
            var way = Vector2.Normalize(outline[(i + 1) % wide.Length] - outline[(i + wide.Length - 1) % wide.Length]);
            wide[i] = outline[i] + (new Vector2(way.Y, -way.X) * distance(outline[i]) * direction);
        }

        return wide;
    }

    /// <summary>Rounds off what a grid left angular.</summary>
    public static Vector2[] Soften(this IReadOnlyList<Vector2> outline)
    {
        var soft = new Vector2[outline.Count];

        for (var i = 0; i < soft.Length; i++)
        {
            var (before, after) = (outline[(i + soft.Length - 1) % soft.Length], outline[(i + 1) % soft.Length]);
            soft[i] = (before + (2 * outline[i]) + after) / 4;
        }

        return soft;
    }

    /// <summary>Leaves out corners where the outline runs nearly straight.</summary>
    /// <param name="outline">A closed one.</param>
    /// <param name="tolerance">How far the outline may stray from its course.</param>
    /// <param name="longestLeap">How many corners are left out in a row at most.</param>
    public static Vector2[] Simplify(this IReadOnlyList<Vector2> outline, float tolerance, int longestLeap)
    {
        var simple = new List<Vector2> { outline[0] };
        var last = 0;

        for (var i = 1; i < outline.Count; i++)
        {
            if (i - last >= longestLeap || Strays(outline, last, i + 1, tolerance))
            {
                simple.Add(outline[i]);
                last = i;
            }
        }

        return [.. simple];
    }

    private static bool Strays(IReadOnlyList<Vector2> outline, int from, int to, float tolerance)
    {
        var way = Vector2.Normalize(outline[to % outline.Count] - outline[from]);

        for (var i = from + 1; i < to; i++)
        {
            var stray = outline[i] - outline[from];

            if (MathF.Abs((way.X * stray.Y) - (way.Y * stray.X)) > tolerance)
            {
                return true;
            }
        }

        return false;
    }
}
