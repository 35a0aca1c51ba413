namespace Render.World;

/// <summary>
/// Parts that look different now, the longest known first. Those far apart stay apart: a box around two pits would hold
/// half the island.
/// </summary>
internal sealed class Areas
{
    private const float Near = 6;

    private readonly List<Box> parts = [];

    public int Count => parts.Count;

    public Box this[int index] => parts[index];

    /// <summary>The box around all of them.</summary>
    public Box Whole
    {
        get
        {
            var whole = Box.Nothing;
            parts.ForEach(part => whole = whole.With(part));
            return whole;
        }
    }

    public void Add(in Box box)
    {
        if (box.IsEmpty)
        {
            return;
        }

        var around = box.Wider(Near);

        for (var i = 0; i < parts.Count; i++)
        {
            if (parts[i].Meets(around))
            {
                parts[i] = parts[i].With(box);
                return;
            }
        }

        parts.Add(box);
    }

    public bool Meets(in Box box)
    {
        foreach (var part in parts)
        {
            if (part.Meets(box))
            {
                return true;
            }
        }

        return false;
    }

    public Box Take()
    {
        var first = parts[0];
        parts.RemoveAt(0);
        return first;
    }

    /// <summary>Forgets what lies in a box as a whole.</summary>
    public void Drop(Box box) => parts.RemoveAll(part => box.Contains(part));

    public void Clear() => parts.Clear();
}
