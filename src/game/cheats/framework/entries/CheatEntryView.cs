using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Shows an entry on a card: its name, and what one can read or do. It is renewed when a listener says so.</summary>
public abstract class CheatEntryView : CheatViewBase
{
    private readonly Label cheatNameText = new()
    {
        Style = Letters.Name with { Size = 38 }, Align = Placing.Start, IsSentence = true, Share = 1,
    };

    protected CheatEntryView()
    {
        Card.Add(cheatNameText);
        Add(Card);
    }

    protected Card Card { get; } = new()
    {
        Padding = new Edges(24, 12, 20, 19), Spacing = 18, Along = Placing.Middle,
        Across = Placing.Middle,
    };

    protected CheatMethodReference CheatReference { get; private set; } = null!;

    public virtual void Initialize(CheatMethodReference reference)
    {
        CheatReference = reference;
        cheatNameText.Text = reference.Name;
        cheatNameText.Active = reference.Name.Length > 0;
        reference.Listen(Refresh, isOn: true);
        Add(new Farewell(() => reference.Listen(Refresh, isOn: false)));
        Refresh();
    }

    protected abstract void Refresh();

    private sealed class Farewell(Action leave) : Component
    {
        protected override void Destroyed() => leave();
    }
}
