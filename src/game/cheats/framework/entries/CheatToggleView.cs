using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Flips a switch. What it shows is what its getter says, whatever the developer has tapped.</summary>
public sealed class CheatToggleView : CheatEntryView
{
    private readonly ToggleView toggle = new();

    public CheatToggleView()
    {
        Card.Add(toggle);
        toggle.Control.Changed.Add(Flip);
    }

    private bool State => CheatReference.Getter?.Execute() is true;

    protected override void Refresh() => toggle.IsOn = State;

    private void Flip(bool isOn)
    {
        // It also changes when it is renewed, and then there is nothing to do.
        if (isOn != State)
        {
            CheatReference.Execute();
            Refresh();
        }
    }
}
