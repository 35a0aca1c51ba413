namespace Shaftwell.Ui;

/// <summary>A red dot with a number: something is new. It is seen only while it has a text.</summary>
public sealed class Badge : Row
{
    private static readonly BoxLook Dot = new()
    {
        Radius = BoxLook.Round,
        Edge = 5,
        Face = new Fade(0xFF7A62, 0xE22C3C),
        RimWidth = 4.5f,
        Rim = Colour.White,
    };

    private readonly Label label = new() { Style = new TextStyle { Size = 31 } };

    public Badge()
    {
        Height = 50;
        Along = Placing.Middle;
        Box = Dot;
        Add(label);
        Active = false;
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Active = value.Length > 0;
            Width = MathF.Max(50, 24 + 18 * value.Length);
        }
    }
}
