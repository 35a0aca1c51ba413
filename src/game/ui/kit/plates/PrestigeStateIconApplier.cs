namespace Shaftwell.Ui;

/// <summary>Draws the badge of a rank: its shape tells the land, its number the step.</summary>
public static class PrestigeStateIconApplier
{
    private static readonly PrestigeImageState[] States =
    [
        new(4, Icons.Badge1, 0xE2FFC8) { NumberSize = 0.34f },
        new(8, Icons.Badge2, 0xFFE9C8) { NumberSize = 0.34f },
        new(12, Icons.Badge3, 0xFFF0B8) { NumberSize = 0.34f },
        new(17, Icons.Badge4, 0xE2FFC8),
        new(21, Icons.Badge5, 0xFFE0E0),
        new(25, Icons.Badge6, 0xE4F6FF),
        new(int.MaxValue, Icons.Badge7, 0xF0E0FF) { NumberHeight = -0.023f },
    ];

    /// <param name="badge">Shows the picture, and decides by its size how large the number is.</param>
    /// <param name="number">Lies on the badge.</param>
    /// <param name="rank">The rank to show.</param>
    public static void SetRankData(Image badge, Label number, int rank)
    {
        var state = Array.Find(States, state => rank <= state.MaxPrestige)!;
        badge.Sprite = state.Sprite;
        number.Text = rank.ToString();
        number.Offset = new Vector2(0, badge.Size.Y * state.NumberHeight);
        number.Style = Letters.Title with { Size = badge.Size.Y * state.NumberSize, Foot = state.NumberFoot };
    }

    /// <param name="MaxPrestige">The last rank that looks like this.</param>
    /// <param name="Sprite">The badge.</param>
    /// <param name="NumberFoot">The colour at the foot of the number.</param>
    private sealed record PrestigeImageState(int MaxPrestige, Sprite Sprite, Colour NumberFoot)
    {
        /// <summary>A part of the badge's height.</summary>
        public float NumberSize { get; init; } = 0.275f;

        /// <summary>How far the number lies above the middle, as a part of the badge's height.</summary>
        public float NumberHeight { get; init; } = 0.023f;
    }
}
