using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>The faces and heights of buttons by number.</summary>
public static class SWUIButtonStyles
{
    private static readonly StyleTable<Tone> Sprites = new(
        1, (1, Tones.Green), (2, Tones.Yellow), (3, Tones.Blue), (4, Tones.Purple), (5, Tones.Red), (6, Tones.Grey));

    private static readonly StyleTable<int> PossibleHeights = new(1, (1, 108), (2, 138), (3, 180));

    public static Tone GetSpriteById(int id) => Sprites.GetById(id);

    public static Tone GetDefaultSprite() => Sprites.Default;

    public static int GetHeightById(int id) => PossibleHeights.GetById(id);

    public static int GetDefaultHeight() => PossibleHeights.Default;
}
