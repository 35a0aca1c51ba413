/*
 * Checks that On fits a remembered place to the screens it is given, and that FirstOn picks a
 * place which On then leaves unchanged.
 */
using Render;

namespace RenderTests;

/// <summary>A window never opens where nobody sees it, whatever has become of its screen.</summary>
public sealed class WindowPlaceTests
{
    private static readonly WindowPlace Desk = new(0, 0, 1920, 1080);
    /// <summary>
    /// Starts at x 1920, just where Desk ends, so the two neither overlap nor leave a gap.
    /// </summary>
    private static readonly WindowPlace Beside = new(1920, 0, 2560, 1440);

    /// <summary>
    /// The place at -1500 ends at -300, touching neither screen, so it moves to x 0 on Desk and
    /// keeps its y and size. The 5000 by 3000 one covers both screens and must fill Beside, the
    /// larger.
    /// </summary>
    public static TheoryData<string, WindowPlace, WindowPlace> Returns => new()
    {
        { "as it was", new(100, 50, 1600, 900), new(100, 50, 1600, 900) },
        { "on the other screen", new(2000, 300, 1600, 900), new(2000, 300, 1600, 900) },
        { "on a screen that is gone", new(-1500, 200, 1200, 800), new(0, 200, 1200, 800) },
        { "larger than its screen", new(-200, -100, 5000, 3000), new(1920, 0, 2560, 1440) },
        { "without a size", new(300, 200, 0, -5), new(300, 200, WindowPlace.LeastWidth, WindowPlace.LeastHeight) },
        { "a broken number", new(int.MaxValue, int.MinValue, int.MaxValue, int.MaxValue), new(0, 0, 1920, 1080) },
    };

    /// <summary>
    /// The case's name sits in both tuples, so a failure shows which row broke.
    /// </summary>
    [Theory]
    [MemberData(nameof(Returns))]
    public void ComesBackIntoSight(string what, WindowPlace last, WindowPlace next) =>
        Assert.Equal((what, next), (what, last.On([Desk, Beside])));

    [Theory]
    [InlineData(1920, 1080, true)]
    [InlineData(1280, 800, true)]
    [InlineData(3440, 1440, true)]
    [InlineData(1080, 1920, false)]
    public void FirstOneSuitsItsScreen(int width, int height, bool isWide)
    {
        // Lies wholly left of zero, so a place that ignores the screen's own origin fails below.
        var screen = new WindowPlace(-width, 40, width, height);
        var first = WindowPlace.FirstOn(screen, scale: 1);
        Assert.Equal(isWide, first.Width > first.Height);
        Assert.Equal(first, first.On([screen]));
    }
}
