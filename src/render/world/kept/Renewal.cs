namespace Render.World;

/// <summary>
/// Parts of the picture that are painted aside, a little in each frame, and then come into it all at once: a house that
/// came tile by tile would be cut where two of them meet.
/// </summary>
/// <param name="tiles">Where the picture is kept.</param>
/// <param name="painter">Paints the parts.</param>
internal sealed class Renewal(TileShelf tiles, TilePainter painter)
{
    /// <summary>
    /// So often a part is begun, at most, or a busy site would never see it. What comes or goes after that is mended in the frame in which
    /// the part is shown.
    /// </summary>
    private const int MostBeginnings = 3;

    private readonly List<Piece> pieces = [];

    public int Count => pieces.Count;

    public bool IsEmpty => pieces.Count == 0;

    /// <summary>Adds all that is missing or out of date in a tile.</summary>
    public void Add(TileKey key, in View view)
    {
        var shown = key.ViewFrom(view);
        var old = tiles.Use(key);
        var part = old == null ? shown.Box : old.Stale.Whole;
        pieces.Add(new Piece(key, shown, old) { Part = part });
    }

    /// <summary>Goes on as far as the budget allows.</summary>
    public void Paint(Budget budget)
    {
        while (FindNext() is { } piece)
        {
            if (budget.IsSpent)
            {
                return;
            }

            if (painter.Tile == null)
            {
                piece.Beginnings++;
                piece.Fresh ??= tiles.Take();
                painter.Begin(piece.Fresh, piece.View, piece.Part, budget);
            }

            piece.IsDone = painter.Draw(budget);
        }

        Show();
    }

    /// <summary>Something else is to be seen in a part of the picture, whether it is painted already or not.</summary>
    /// <param name="stale">The part.</param>
    /// <param name="isShape">Whether things have come or gone. Half a house must not be seen, not even for a moment.</param>
    public void Change(in Box stale, bool isShape)
    {
        foreach (var piece in pieces)
        {
            var part = stale.Common(piece.Key.AreaOf(stale));

            if (part.IsEmpty)
            {
                continue;
            }

            if (!isShape || !part.Overlaps(piece.Part))
            {
                piece.Later.Add(part);
            }
            else if (piece.Beginnings == MostBeginnings)
            {
                piece.Later.Add(part);
                piece.Torn.Add(part);
            }
            else
            {
                piece.Part = piece.Part.With(part);
                piece.IsDone = false;

                if (painter.Tile == piece.Fresh)
                {
                    painter.Stop();
                }
            }
        }
    }

    /// <summary>Gives up all that is not shown yet.</summary>
    public void Stop()
    {
        painter.Stop();
        pieces.ForEach(piece => tiles.GiveBack(piece.Fresh));
        pieces.Clear();
    }

    /// <summary>What is begun is finished first, also if a part before it has changed once more.</summary>
    private Piece? FindNext() => painter.Tile is { } begun
        ? pieces.Find(piece => piece.Fresh == begun)
        : pieces.Find(static piece => !piece.IsDone);

    private void Show()
    {
        foreach (var piece in pieces)
        {
            // New tiles are copied, too: the first copy takes a driver as long as a frame, and nobody minds while the game loads.
            var tile = piece.Old ?? tiles.Take();
            piece.Fresh!.Target.CopyTo(tile.Target, TilePainter.PixelsOf(piece.Part, piece.View));
            tiles.GiveBack(piece.Fresh);

            if (piece.Old == null)
            {
                tiles.Keep(piece.Key, tile);
            }

            tile.Stale.Clear();
            tile.Urgent.Clear();

            while (piece.Torn.Count > 0)
            {
                tile.Urgent.Add(piece.Torn.Take());
            }

            while (piece.Later.Count > 0)
            {
                tiles.Mark(tile, piece.Key, piece.Later.Take());
            }
        }

        pieces.Clear();
    }

    /// <param name="Key">Where it belongs.</param>
    /// <param name="View">What the tile shows.</param>
    /// <param name="Old">The tile that is seen there now.</param>
    private sealed record Piece(TileKey Key, View View, Tile? Old)
    {
        /// <summary>The tile in which it is painted, as soon as it is begun.</summary>
        public Tile? Fresh { get; set; }

        /// <summary>The part of the tile that is painted.</summary>
        public Box Part { get; set; }

        /// <summary>What has changed since it was begun.</summary>
        public Areas Later { get; } = new();

        /// <summary>Where half of something may have been painted.</summary>
        public Areas Torn { get; } = new();

        public int Beginnings { get; set; }

        public bool IsDone { get; set; }
    }
}
