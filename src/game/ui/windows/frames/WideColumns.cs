namespace Shaftwell.Ui;

/// <summary>Widens a window by as many columns as the screen has room for.</summary>
/// <param name="frame">The window.</param>
/// <param name="column">What each column takes.</param>
/// <param name="most">More of them at most.</param>
/// <param name="add">Is told how many columns more there are than on an upright screen.</param>
public sealed class WideColumns(WindowFrame frame, float column, int most, Action<int> add) : View
{
    private const float Margins = 72;

    protected override void Wake()
    {
        Follow(Host.Current.Screen.Resized, Fit);
        Fit();
    }

    private void Fit()
    {
        var more = Math.Min(most, WideScreen.CountMoreColumns(WindowFrame.UsualWidth + Margins, column));
        frame.Width = WindowFrame.UsualWidth + (more * column);
        add(more);
    }
}
