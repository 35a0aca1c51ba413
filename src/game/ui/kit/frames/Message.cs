using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>What a popup has to say, with air around it.</summary>
public sealed class Message : Column
{
    private static readonly TextStyle Style = Letters.Sentence with { Size = 42 };

    public Message(string text)
    {
        Padding = new Edges(60, 26, 60, 34);
        Add(new Label(text) { Style = Style, IsSentence = true });
    }
}
