namespace Shaftwell.Ui;

/// <summary>What a popup has to say, with air around it.</summary>
public sealed class Message : Column
{
    private static readonly TextStyle Style = Letters.Sentence with { Size = 42 };

    private readonly Label label = new() { Style = Style, IsSentence = true };

    public Message(string text = "")
    {
        Padding = new Edges(60, 26, 60, 34);
        label.Text = text;
        Add(label);
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }
}
