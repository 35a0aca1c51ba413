using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Shows a message on a card that says how urgent it is, and nothing when there is none.</summary>
public sealed class CheatMessageView : CheatEntryView
{
    private readonly Label dataText = new() { Style = Letters.Sentence, IsSentence = true, Share = 2 };

    public CheatMessageView() => Card.Add(dataText);

    protected override void Refresh()
    {
        var data = (CheatMessageData)CheatReference.Execute()!;
        Active = data.MessageType != CheatMessageTypes.None;
        dataText.Text = data.Message;
        Card.Box = data.MessageType switch
        {
            CheatMessageTypes.Warning => Boxes.GoldenCard,
            CheatMessageTypes.Error => Boxes.RedCard,
            _ => Boxes.Card,
        };
    }
}
