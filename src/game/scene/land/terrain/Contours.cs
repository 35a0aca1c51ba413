namespace Shaftwell.Scene;

/// <summary>Finds the areas where a field is above zero, and draws their outlines with a soft hand.</summary>
internal sealed class Contours
{
    private const int None = -1;

    /// <summary>How far an outline may stray from its true course to save corners.</summary>
    private const float Tolerance = 0.05f;

    private const int LongestLeap = 5;

    private readonly GroundField field;

    // For each side of the grid that an outline crosses: where, and which side it crosses next.
    private readonly Vector2[] crossings = new Vector2[2 * GroundField.Columns * GroundField.Rows];
    private readonly int[] next = new int[2 * GroundField.Columns * GroundField.Rows];

    private Contours(GroundField field)
    {
        this.field = field;
        Array.Fill(next, None);

        for (var row = 0; row < GroundField.Rows - 1; row++)
        {
            for (var column = 0; column < GroundField.Columns - 1; column++)
            {
                Cross(column, row);
            }
        }
    }

    /// <param name="field">Its outermost numbers have to be below zero.</param>
    /// <param name="smallest">Areas and holes smaller than this are left out.</param>
    public static IReadOnlyList<GroundPiece> Of(GroundField field, float smallest)
    {
        var contours = new Contours(field);
        var boards = new List<(Vector2[] Outline, float Size, List<Vector2[]> Holes)>();
        var holes = new List<Vector2[]>();

        for (var start = 0; start < contours.next.Length; start++)
        {
            if (contours.next[start] == None)
            {
                continue;
            }

            var outline = contours.Follow(start).Soften().Soften().Simplify(Tolerance, LongestLeap);
            var size = Outlines.SignedArea(outline);

            if (size > smallest)
            {
                boards.Add((outline, size, []));
            }
            else if (size < -smallest)
            {
                holes.Add(outline);
            }
        }

        foreach (var hole in holes)
        {
            var around = boards.Where(board => Outlines.Contains(board.Outline, hole[0]));
            around.MinBy(board => board.Size).Holes?.Add(hole);
        }

        return [.. boards.Select(board => new GroundPiece(board.Outline, board.Holes))];
    }

    /// <summary>Notes how outlines pass a square of the grid, always with the higher ground on the same hand.</summary>
    private void Cross(int column, int row)
    {
        ReadOnlySpan<(int Column, int Row)> corners =
            [(column, row), (column + 1, row), (column + 1, row + 1), (column, row + 1)];
        ReadOnlySpan<int> sides =
            [Side(column, row), Side(column + 1, row) + 1, Side(column, row + 1), Side(column, row) + 1];
        var (first, open) = (None, None);

        for (var i = 0; i < 4; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % 4]);
            var (height, nextHeight) = (field[from.Column, from.Row], field[to.Column, to.Row]);

            if (height > 0 == nextHeight > 0)
            {
                continue;
            }

            if (height > 0)
            {
                var share = height / (height - nextHeight);
                var (start, end) = (GroundField.Node(from.Column, from.Row), GroundField.Node(to.Column, to.Row));
                crossings[sides[i]] = Vector2.Lerp(start, end, share);
                open = sides[i];
            }
            else if (open == None)
            {
                first = sides[i];
            }
            else
            {
                next[open] = sides[i];
                open = None;
            }
        }

        if (open != None)
        {
            next[open] = first;
        }

        static int Side(int column, int row) => 2 * ((row * GroundField.Columns) + column);
    }

    private List<Vector2> Follow(int start)
    {
        var outline = new List<Vector2>();

        for (var side = start; side != None;)
        {
            outline.Add(crossings[side]);
            var following = next[side];
            next[side] = None;
            side = next[following] == None ? None : following;
        }

        return outline;
    }
}
