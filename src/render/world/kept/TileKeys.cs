using System.Numerics;

namespace Render.World;

/// <summary>Goes through the tiles of a level that lie in a box.</summary>
internal struct TileKeys
{
    private readonly TileKey first;
    private readonly TileKey last;

    public TileKeys(in Box box, int level)
    {
        first = TileKey.At(level, new Vector2(box.Low.X, box.Low.Y));
        last = TileKey.At(level, new Vector2(box.High.X, box.High.Y));
        Current = first with { X = first.X - 1 };
    }

    public TileKey Current { get; private set; }

    public readonly int Count => (last.X - first.X + 1) * (last.Y - first.Y + 1);

    public readonly TileKeys GetEnumerator() => this;

    public bool MoveNext()
    {
        Current = Current.X < last.X
            ? Current with { X = Current.X + 1 }
            : Current with { X = first.X, Y = Current.Y + 1 };
        return Current.Y <= last.Y;
    }
}
