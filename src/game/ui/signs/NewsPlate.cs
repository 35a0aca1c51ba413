namespace Shaftwell.Ui;

/// <summary>
/// Words over the site that are soon gone: on a plate of their own, they can be read in front of anything. It grows upwards, so that
/// further lines don't cover what they tell of.
/// </summary>
public sealed class NewsPlate : Row
{
    private readonly Label label = new() { Style = Letters.Gain with { Size = 52 } };

    public NewsPlate()
    {
        Box = Boxes.Plate;
        Padding = new Edges(26, 12);
        Pivot = new Vector2(0.5f, 0);
        Add(label);
    }

    public float LetterSize
    {
        set => label.Style = label.Style with { Size = value };
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Active = value.Length > 0;
        }
    }
}
