namespace Shaftwell.Ui;

/// <summary>The name of what follows on the paper, with a fine line below.</summary>
public sealed class SectionTitle : Column
{
    public SectionTitle(string text)
    {
        Spacing = 4;
        Add(new Label(text) { Style = Letters.Name with { Size = 38 }, Align = Placing.Start });
        Add(new Fill { Height = 4, Tint = Inks.Line });
    }
}
