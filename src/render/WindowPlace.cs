namespace Render;

/// <summary>Where a window stands on the desktop and how large it is, or the same of a screen, in units of the desktop.</summary>
public readonly record struct WindowPlace(int X, int Y, int Width, int Height)
{
    public const int LeastWidth = 270;
    public const int LeastHeight = 480;

    /// <summary>What an upright screen shows is upright as well.</summary>
    private const float Upright = 9 / 16f;

    /// <summary>Beside more than that the game would be low.</summary>
    private const float Widest = 16 / 9f;

    /// <summary>Leaves room for the title bar and what else lies at the edges of a desktop.</summary>
    private const float ShareOfScreen = 0.88f;

    /// <summary>On a large screen nobody wants a game as high as a table.</summary>
    private const float MostHeight = 1100;

    /// <summary>The place of the first window: in the middle of its screen, and of a shape that suits it.</summary>
    /// <param name="screen">What it opens on.</param>
    /// <param name="scale">How many units of the desktop stand for one of a usual screen.</param>
    public static WindowPlace FirstOn(WindowPlace screen, float scale)
    {
        var shape = screen.Width > screen.Height ? MathF.Min(Widest, (float)screen.Width / screen.Height) : Upright;
        var height = MathF.Min(screen.Height * ShareOfScreen, MathF.Min(MostHeight * scale, screen.Width / shape));
        var (width, whole) = ((int)(height * shape), (int)height);
        return new WindowPlace(
            screen.X + ((screen.Width - width) / 2), screen.Y + ((screen.Height - whole) / 2), width, whole);
    }

    /// <summary>
    /// The same place on the desktop as it is now. What was on a screen that is gone, or is too large for a smaller one, is
    /// brought back into sight.
    /// </summary>
    /// <param name="screens">All that there are, the one that is looked at first.</param>
    public WindowPlace On(IReadOnlyList<WindowPlace> screens)
    {
        var window = this;
        var screen = screens.MaxBy(screen => screen.Common(window));
        var width = Math.Clamp(Width, Math.Min(LeastWidth, screen.Width), screen.Width);
        var height = Math.Clamp(Height, Math.Min(LeastHeight, screen.Height), screen.Height);
        return new WindowPlace(
            Math.Clamp(X, screen.X, screen.X + screen.Width - width),
            Math.Clamp(Y, screen.Y, screen.Y + screen.Height - height),
            width,
            height);
    }

    /// <summary>How much of it another one covers. What was read from a file may be any number.</summary>
    private double Common(WindowPlace other)
    {
        var width = Math.Min((double)X + Width, (double)other.X + other.Width) - Math.Max(X, other.X);
        var height = Math.Min((double)Y + Height, (double)other.Y + other.Height) - Math.Max(Y, other.Y);
        return Math.Max(0, width) * Math.Max(0, height);
    }
}
