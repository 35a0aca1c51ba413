namespace Shaftwell.Cheats;

/// <summary>Leads from the first page to another one.</summary>
public sealed class CheatButtonView : CheatViewBase
{
    private readonly CheatButton button = new() { Height = 124 };

    public CheatButtonView()
    {
        Add(button);
        PrimaryGraphics.Add(button);
        SecondaryGraphics.Add(button.Letters);
    }

    public string Text
    {
        get => button.Letters.Text;
        set => button.Letters.Text = value;
    }

    public Event OnClick => button.Control.Clicked;
}
