using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>The sizes and colours of letters by number.</summary>
public static class SWUIFontStyles
{
    private static readonly StyleTable<Colour> FontColor = new(
        1, (1, Inks.Text), (2, Inks.Faint), (3, Colour.White), (4, Inks.Better), (5, Inks.Missing), (6, Inks.Gold));

    /// <summary>For names and numbers.</summary>
    public static Font Bold { get; } = new(new(1, (1, 42), (2, 50), (3, 70), (4, 124)));

    /// <summary>For sentences.</summary>
    public static Font SemiBold { get; } = new(new(1, (1, 36), (2, 42), (3, 46)));

    public static Colour GetColorById(int id) => FontColor.GetById(id);

    public static Colour GetDefaultColor() => FontColor.Default;

    public sealed class Font(StyleTable<int> possibleSizes)
    {
        public int GetSizeById(int id) => possibleSizes.GetById(id);

        public int GetDefaultSize() => possibleSizes.Default;
    }
}
