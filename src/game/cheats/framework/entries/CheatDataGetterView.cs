using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Shows a value.</summary>
public sealed class CheatDataGetterView : CheatEntryView
{
    private readonly Label dataText = new() { Style = Letters.Better };

    public CheatDataGetterView() => Card.Add(dataText);

    protected override void Refresh() => dataText.Text = $"{CheatReference.Execute()}";
}
