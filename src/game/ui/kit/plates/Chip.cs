/*
 * Lays an optional icon and a label in a row on a rounded plate, and scales the icon, the gap and
 * the side padding with the text size.
 */
namespace Shaftwell.Ui;

/// <summary>A short text on a small dark plate, as wide as the text needs.</summary>
public class Chip : Row
{
    private readonly Image icon = new() { Active = false };
    private readonly Label label = new();

    public Chip()
    {
        Height = 38;
        Add(icon);
        Add(label);
        Box = Boxes.Plate with { Radius = BoxLook.Round };
        // Goes through the setter below, which also sets the measures: size 30 gives an icon of
        // 39, a gap of 6 and 16.5 at each side.
        Style = new TextStyle { Size = 30 };
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    public Sprite? Icon
    {
        get => icon.Sprite;
        set => icon.ShowIfAny(value);
    }

    public TextStyle Style
    {
        get => label.Style;
        set
        {
            label.Style = value;
            icon.Size = new(value.Size * 1.3f);
            Spacing = value.Size * 0.2f;
            Padding = new Edges(value.Size * 0.55f, 0);
        }
    }
}
