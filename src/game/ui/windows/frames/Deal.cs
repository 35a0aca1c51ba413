namespace Shaftwell.Ui;

/// <summary>
/// A popup with one deal: what it is about stands on the sign, in rays, and looks over the upper edge. Below lie a
/// sentence, what one gets, and the button that one shall press.
/// <code>
/// var frame = Deal.Frame(view, "A guest has landed!", new StandingPicture(Icons.Helicopter, 400));
/// frame.Content.Add(new Message("He wants to invest in your mine."));
/// frame.Content.Add(Deal.Buttons(Deal.Film("Claim", view.film)));
/// </code>
/// </summary>
public static class Deal
{
    /// <summary>Of the button that we want pressed, and of what stands in its place.</summary>
    public static readonly Vector2 MainSize = new(700, 180);

    private static readonly Vector2 Middle = new(0, 230);

    /// <param name="view">What the window does.</param>
    /// <param name="title">The sign on its edge.</param>
    /// <param name="pictures">What one would like to have, from back to front.</param>
    public static WindowFrame Frame(BaseWindow view, string title, params ReadOnlySpan<Element> pictures)
    {
        var frame = new WindowFrame
        {
            View = view,
            Title = title,
            IsPopup = true,
            Offset = new Vector2(0, -190),
            Margin = new Edges(38, 84, 38, 40),
            Behind = { new Rays { Offset = Middle } },
        };

        foreach (var picture in pictures)
        {
            frame.Behind.Add(picture);
        }

        return frame;
    }

    /// <summary>Small things that lie or fly around the picture; places are counted from the middle of the edge.</summary>
    public static Element Around(Sprite sprite, params ReadOnlySpan<(float X, float Y, float Size, float Turn)> places)
    {
        var around = new Element();

        foreach (var (x, y, size, turn) in places)
        {
            around.Add(new Image
            {
                Sprite = sprite,
                Size = new Vector2(size),
                Offset = new Vector2(x, y),
                Roll = turn,
            });
        }

        return around;
    }

    /// <summary>The button that we want pressed: it gives the deal for a film.</summary>
    /// <param name="text">What one gets.</param>
    /// <param name="film">Shows the film and tells whether it was watched.</param>
    public static VideoButton Film(string text, View film)
    {
        var button = new VideoButton { Text = text, Size = MainSize, Style = Letters.Answer, IsMain = true };
        button.Add(film);
        return button;
    }

    /// <summary>The buttons below the deal, side by side.</summary>
    public static Row Buttons(params ReadOnlySpan<Element> buttons)
    {
        var row = new Row { Along = Placing.Middle, Spacing = 30, Padding = new Edges(0, 18, 0, 8) };

        foreach (var button in buttons)
        {
            row.Add(button);
        }

        return row;
    }
}
