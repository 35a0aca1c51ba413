/*
 * Shows each sample text in a label as wide as the column, all in one shared style, and then a
 * longer sentence in a lighter style of its own.
 */
using Engine.Canvas;

namespace Gallery;

/// <summary>Texts of several scripts and lengths in boxes that are wide enough for few of them.</summary>
internal sealed class LettersPage : Column
{
    /// <summary>
    /// The entry with tags tests a sprite, a size and a colour inside one line of text.
    /// </summary>
    private static readonly string[] Texts =
    [
        "Upgrade", "Улучшить", "Verbesserung kaufen", "Sofortige Schnellverladung", "升级金矿", "アップグレード", "강화하기",
        "<size=+15><sprite=1></size> 1 245 <color=#A4EC4C>+12</color>", "Ğüşiöç ÄÖÜß",
    ];

    public LettersPage()
    {
        Width = 500;
        Spacing = 24;
        var style = new TextStyle { Size = 56, Edge = 0.105f, Foot = 0xFFE37A };

        foreach (var text in Texts)
        {
            Add(new Label(text) { Style = style, Width = 500 });
        }

        Add(new Label("The refinery is full of ore! Tap the arrow and make the furnace faster.")
        {
            Style = new TextStyle { Size = 40, IsHeavy = false, Colour = 0x2B3158 },
            IsSentence = true,
        });
    }
}
