using System.Numerics;
using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>The player's rank. Its shape tells the land, its number the step.</summary>
public sealed class RankBadge : Image
{
    private static readonly (int LastRank, Sprite Badge, Engine.Colour Foot)[] Looks =
    [
        (4, Icons.Badge1, 0xE2FFC8),
        (8, Icons.Badge2, 0xFFE9C8),
        (12, Icons.Badge3, 0xFFF0B8),
        (17, Icons.Badge4, 0xE2FFC8),
        (21, Icons.Badge5, 0xFFE0E0),
        (25, Icons.Badge6, 0xE4F6FF),
        (int.MaxValue, Icons.Badge7, 0xF0E0FF),
    ];

    private readonly Label number = new() { Anchor = Anchor.Fill };
    private int rank = -1;

    public RankBadge()
    {
        Size = new Vector2(192);
        Add(number);
        Rank = 0;
    }

    public int Rank
    {
        get => rank;
        set
        {
            if (rank != value)
            {
                rank = value;
                Refresh();
            }
        }
    }

    protected override void SizeChanged() => Refresh();

    private void Refresh()
    {
        var place = Array.FindIndex(Looks, look => rank <= look.LastRank);
        Sprite = Looks[place].Badge;
        number.Text = rank.ToString();
        number.Offset = new Vector2(0, Size.Y * (place == 6 ? -0.023f : 0.023f));
        number.Style = Letters.Title with { Size = Size.Y * (place < 3 ? 0.34f : 0.275f), Foot = Looks[place].Foot };
    }
}
