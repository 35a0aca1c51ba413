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
}
