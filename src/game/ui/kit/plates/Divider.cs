namespace Shaftwell.Ui;

/// <summary>Parts a list: the name of what follows between two fine lines.</summary>
public sealed class Divider : Row
{
    public Divider(string text)
    {
        Spacing = 30;
        Across = Placing.Middle;
        Add(new Fill { Share = 1, Height = 5, Tint = Inks.Line });
        Add(new Label(text) { Style = Letters.Name with { Size = 40, Colour = Inks.Faint } });
        Add(new Fill { Share = 1, Height = 5, Tint = Inks.Line });
    }
}
