using System.Numerics;
using Engine.Canvas;
using Engine.Motion;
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

    [Theory]
    [InlineData(700)]
    [InlineData(790)]
    public void ListRestsWhereARowBegins(float height)
    {
        var list = new RowList { Size = new Vector2(900, height) };
        List<Element> rows = [.. Enumerable.Range(0, 12).Select(static i => new Element { Height = i == 3 ? 72 : 168 })];
        rows.ForEach(list.Content.Add);
        game.Host.Scene.Add(new CanvasLayer { Content = { list } });
        AssertRests("at first");

        foreach (var pixels in new[] { -30, 90, -250, 400 })
        {
            game.Drag(list, 0, pixels);
            AssertRests($"dragged by {pixels}");
        }

        foreach (var row in rows.Concat(rows.AsEnumerable().Reverse()))
        {
            list.ShowWhole(row);
            AssertRests($"row {rows.IndexOf(row)}");
            Assert.True(list.Covers(row));
        }

        void AssertRests(string after)
        {
            game.Play(3);
            var edge = Area.Of(list).High.Y;
            Assert.True(rows.Exists(row => MathF.Abs(edge - Area.Of(row).High.Y - 24) < 1), after);
        }
    }

    /// <summary>Where a finger goes between two frames says little about how fast it is in the end.</summary>
    [Theory]
    [InlineData(0.2, 0)]
    [InlineData(0.4, 0)]
    [InlineData(0.2, 0.5)]
    public void FingerThatSlowsDownSendsAListNoFartherWhenFramesAreLong(double seconds, double secondsOfRest)
    {
        const float halfARow = 88;
        var list = new ScrollView { Size = new Vector2(900, 700), Content = { new Element { Height = 9000 } } };
        game.Host.Scene.Add(new CanvasLayer { Content = { list } });
        game.Play(0.1);
        var start = game.MiddleOf(list);
        var usual = Fling(1 / 60d, firstMove: 1 / 60d);
        Assert.All([0.02, 0.06, 0.1, 0.14], firstMove => Assert.InRange(Fling(1 / 7d, firstMove), 0, usual + halfARow));

        float Fling(double frame, double firstMove)
        {
            list.Scrolled = 1;
            game.Host.Input.TouchDown(0, start);
            game.Host.Step(frame);

            for (var time = firstMove; time < seconds + secondsOfRest; time += frame)
            {
                var way = 60 * Ease.OutQuad.At((float)Math.Min(1, time / seconds));
                game.Host.Input.TouchMove(0, start - new Vector2(0, way));
                game.Host.Step(frame);
            }

            game.Host.Input.TouchUp(0);
            game.Play(4, frame);
            return list.Content.Offset.Y;
        }
    }

    /// <summary>A touchpad tells of each turn in many small ones.</summary>
    [Fact]
    public void ManySmallTurnsOfTheWheelMoveAListAsFarAsFewLargeOnes()
    {
        var list = new RowList { Size = new Vector2(900, 700) };
        Enumerable.Range(0, 12).ToList().ForEach(_ => list.Content.Add(new Element { Height = 168 }));
        game.Host.Scene.Add(new CanvasLayer { Content = { list } });
        game.Play(0.1);
        game.Host.Input.MoveMouse(game.MiddleOf(list));
        Assert.Equal((3, 3), (RowsAfter(turns: 3, -1), RowsAfter(turns: 30, -0.1f)));

        double RowsAfter(int turns, float amount)
        {
            list.ShowWhole((Element)list.Content.Children[0]);
            game.Play(2);

            for (var i = 0; i < turns; i++)
            {
                game.Host.Input.Scroll(amount);
                game.Play(0.05);
            }

            game.Play(2);
            return Math.Round(list.Content.Offset.Y / 176, 2);
        }
    }

    [Fact]
    public void StarsOfManyPurchasesDoNotPileUp()
    {
        var sparks = new Sparks(behind: 0);
        game.Host.Scene.Add(new CanvasLayer { Content = { sparks } });
        var most = 0;

        for (var i = 0; i < 90; i++)
        {
            sparks.Burst(Feast.Small);
            most = Math.Max(most, CountStars());
            game.Play(1 / 60.0);
        }

        Assert.InRange(most, 1, 30);
        sparks.Burst(Feast.Huge);
        Assert.True(CountStars() > most);
        game.Play(1);
        Assert.Equal(0, CountStars());

        int CountStars() => game.Host.Scene.All<StarBurst>().Sum(static burst => burst.Children.Count);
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
