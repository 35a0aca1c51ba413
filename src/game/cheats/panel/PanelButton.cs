using System.Globalization;

namespace Shaftwell.Cheats;

/// <summary>A button of the old panel. Its text is written anew after each press.</summary>
internal sealed class PanelButton : Row
{
    private readonly CheatButton button = new() { Share = 1 };

    public PanelButton(Func<string> text, Action press)
    {
        Spacing = 18;
        Across = Placing.End;
        Add(button);
        button.Letters.Text = text();
        button.Control.Clicked.Add(() =>
        {
            press();
            button.Letters.Text = text();
        });
    }

    public PanelButton(string text, Action press)
        : this(() => text, press)
    {
    }

    /// <summary>Makes one that takes a number from a field before it. What is none changes nothing.</summary>
    public PanelButton(string text, Action<double> press, double? now = null)
        : this(text, static () => { })
    {
        var field = new CheatInputView { Width = 260 };
        field.Initialize(press.Method.GetParameters()[0]);
        field.Text = now?.ToString(CultureInfo.InvariantCulture) ?? "";
        Add(field);
        field.SiblingIndex = 0;
        button.Control.Clicked.Add(() =>
        {
            if (double.TryParse(field.Text, CultureInfo.InvariantCulture, out var number))
            {
                press(number);
            }
        });
    }
}
