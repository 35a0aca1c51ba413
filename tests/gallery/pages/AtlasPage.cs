/*
 * Makes one cell of picture and caption for each name the current host's canvas lists for the
 * atlas, so a host must be entered before the page is constructed.
 */
using System.Numerics;
using Engine;
using Engine.Canvas;

namespace Gallery;

/// <summary>All sprites of an atlas with their names.</summary>
internal sealed class AtlasPage : Grid
{
    private static readonly TextStyle Caption = new() { Size = 18, Colour = 0x2B3158 };

    public AtlasPage(string atlas, int columns = 8)
    {
        Anchor = Anchor.Fill;
        Padding = 24;
        Columns = columns;
        // With 8 columns a cell is (1080 - 48) / 8 + 16 = 145 high; the 48 is the padding of 24
        // taken twice.
        Cell = new Vector2(0, (1080f - 48) / columns + 16);

        foreach (var name in Host.Current.Canvas.Sprites.NamesIn(atlas))
        {
            var sprite = new Sprite(atlas, name);
            var picture = new Image { Sprite = sprite, Anchor = Anchor.Fill, Inset = new Edges(8, 4, 8, 26) };
            var caption = new Label(name) { Style = Caption, Anchor = Anchor.AcrossBottom, Height = 24 };
            Add(new Element { Content = { picture, caption } });
        }
    }
}
