using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Timer = Shaftwell.Ui.Timer;

namespace GameTests.Ui;

public sealed class WidgetTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void SlidesComeByThemselvesAndFollowTheFinger()
    {
        game.Host.Screen.Resize(540, 960);
        Func<Element>[] slides = [() => new Element("a"), () => new Element("b"), () => new Element("c")];
        var slider = new UiSliderView(slides) { Size = new Vector2(800, 400) };
        game.Host.Scene.Add(new CanvasLayer { Content = { slider } });
        game.Play(0.1);
        Assert.Equal((0, 1, 2), (slider.CurrentSlide, slider.NextSlide, slider.PreviousSlide));

        game.Play(3.5);
        Assert.Equal(1, slider.CurrentSlide);

        slider.SlidingOn = false;
        Swipe(20);
        Assert.Equal(1, slider.CurrentSlide);
        Swipe(120);
        Assert.Equal(0, slider.CurrentSlide);
        Swipe(-120);
        Swipe(-120);
        Assert.Equal(2, slider.CurrentSlide);
    }

    [Fact]
    public void RemainingTimeLeavesOutWhatItsFormatHasNoPlaceFor()
    {
        var time = new TimeSpan(1, 5, 7, 9);
        Assert.Equal("1d 5h 7m", Timer.GetRemainingTimeFormat(time, Timer.TimeFormat.DayHourMin));
        Assert.Equal("5h 7m", Timer.GetRemainingTimeFormat(time, Timer.TimeFormat.HourMin));
        Assert.Equal("Ends in 7:9", Timer.GetRemainingTimeFormat(time, Timer.TimeFormat.MinSec, "Ends in {0}:{1}"));
    }

    [Fact]
    public void ListGlidesToAnItemAndCanThenBeMovedAgain()
    {
        var list = new ScrollView { Size = new Vector2(400, 300) };

        for (var i = 0; i < 20; i++)
        {
            list.Content.Add(new Element { Size = new Vector2(400, 100) });
        }

        var scroller = new AutoScroller(list);
        list.Add(scroller);
        game.Host.Scene.Add(new CanvasLayer { Content = { list } });
        game.Play(0.1);
        scroller.SnapTo((Element)list.Content.Children[^1]);
        game.Play(0.15);
        Assert.True(scroller.IsScrolling);
        Assert.InRange(list.Scrolled, 0.05f, 0.95f);
        game.Play(0.5);
        Assert.False(scroller.IsScrolling);
        Assert.Equal(0, list.Scrolled, 0.01f);
    }

    [Fact]
    public void PicturesAreFoundByTheirNames()
    {
        var image = new Image();
        AtlasManager.Assign(image, "icons", "gem");
        Assert.Equal(Icons.Gem, image.Sprite);
        AtlasManager.Assign(image, "icons", "no such");
        Assert.Null(image.Sprite);
        Assert.Contains(Icons.Gem, AtlasManager.Get("icons")!);
        Assert.Null(AtlasManager.Get("no such"));
    }

    private void Swipe(float distance)
    {
        var input = game.Host.Input;
        var start = new Vector2(270, 480);
        input.TouchDown(0, start);
        game.Host.Step(0.02);

        for (var share = 0.25f; share <= 1; share += 0.25f)
        {
            input.TouchMove(0, start + new Vector2(distance * share, 0));
            game.Host.Step(0.02);
        }

        input.TouchUp(0);
        game.Play(0.6);
    }
}
