using Shaftwell.Hud;
using Shaftwell.Ui;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Shop;

/// <summary>The button that leads to the Christmas look while it is cheaper.</summary>
/// <param name="stack">Where it stands with the other offers.</param>
public sealed class SkinPackOfferButtonView(OfferStack stack) : View
{
    private readonly DealButton button = stack.AddOffer(Tones.Blue);

    public ListenerList<Action> Clicked => button.Control.Clicked;

    /// <summary>Shows how long it can still be had, or goes away.</summary>
    public void Activate(TimeSpan? left)
    {
        stack.Show(button, left);

        if (left is { } time)
        {
            button.Icon = Icons.XmasTree;
            button.Note = Timer.GetTimerString(time);
        }
    }
}
