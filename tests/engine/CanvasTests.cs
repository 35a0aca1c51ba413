using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Input;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;
using Engine.Time;
using SkiaSharp;

namespace EngineTests;

public sealed class CanvasTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly CanvasLayer layer = new();

    public CanvasTests() => test.Host.Scene.Add(layer);

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(540, 960, 1080, 1920)]
    [InlineData(720, 960, 1350, 1800)]
    [InlineData(540, 1260, 1080, 2520)]
    public void TighterSideOfTheScreenSetsTheScale(int width, int height, float unitsWide, float unitsHigh)
    {
        test.Host.Screen.Resize(width, height);
        test.Step();
        AssertNear(new Vector2(unitsWide, unitsHigh), layer.ActualSize);
        AssertNear(new Vector2(width, 0), test.Host.Canvas.ToScreen(layer.ActualSize / 2));
    }

    [Fact]
    public void ElementsHoldToTheirAnchorsAndStacksMakeRoomForTheirChildren()
    {
        var fixedBox = new Element { Size = new Vector2(100, 40) };
        var sharer = new Element { Share = 1, Height = 20 };
        var row = new Row { Width = 400, Spacing = 10, Padding = 5, Content = { fixedBox, sharer } };
        var corner = new Element { Anchor = Anchor.TopRight, Offset = new Vector2(-20, -30), Size = new Vector2(50) };
        var sheet = new Element { Anchor = Anchor.Fill, Inset = new Edges(10, 20, 30, 40) };
        layer.Add(new Column { Anchor = Anchor.Top, Padding = 8, Content = { row } });
        layer.Add(corner);
        layer.Add(sheet);
        layer.LayOut();

        Assert.Equal(new Vector2(400, 50), row.ActualSize);
        Assert.Equal(new Vector2(280, 20), sharer.ActualSize);
        Assert.Equal(new Vector3(55, 927, 0), sharer.WorldPosition);
        Assert.Equal(new Vector3(520, 930, 0), corner.WorldPosition);
        Assert.Equal(new Vector2(1040, 1860), sheet.ActualSize);

        fixedBox.Active = false;
        layer.LayOut();
        Assert.Equal(390, sharer.ActualSize.X);
    }

    [Fact]
    public void WhatIsMovedInTheWorldStaysThereAndKeepsItsOffsetWhenTheScreenChanges()
    {
        var coin = new Element { Anchor = Anchor.TopLeft, Size = new Vector2(40) };
        layer.Add(coin);
        layer.LayOut();
        coin.WorldPosition = new Vector3(-440, 900, 0);
        Assert.Equal(new Vector2(100, -60), coin.Offset);

        test.Host.Screen.Resize(720, 960);
        AssertNear(new Vector2(-575, 840), new Vector2(coin.WorldPosition.X, coin.WorldPosition.Y));
    }

    [Fact]
    public void TapsFindTheFrontMostElementThatTakesThem()
    {
        var list = new ScrollView { Name = "list", Anchor = Anchor.Fill, Inset = new Edges(0, 500) };
        var cut = new Element("cut") { TakesTaps = true, Height = 2000 };
        list.Content.Add(cut);
        var holed = new InvertMask { Name = "shade", Anchor = Anchor.Fill, HoleRadius = 100 };
        var front = new CanvasLayer("front") { Order = 1, Content = { holed } };
        layer.Add(front);
        layer.Add(list);

        Assert.Equal("cut", Tapped(0, 0));
        Assert.Equal("shade", Tapped(0, 150));
        front.LetsTapsThrough = true;
        Assert.Equal("cut", Tapped(0, 150));
        Assert.Null(Tapped(0, 480));
        layer.Alpha = 0;
        Assert.Equal("cut", Tapped(0, 0));
    }

    [Fact]
    public void ControlsRaiseOnlyOnAChangeAndOnlyWhenUsable()
    {
        var raised = new List<string>();
        var button = new Button(() => raised.Add("click"));
        var group = new ToggleGroup();
        var first = new Toggle { Group = group, IsOn = true };
        var second = new Toggle { Group = group };
        first.Changed.Add(on => raised.Add($"first {on}"));
        second.Changed.Add(on => raised.Add($"second {on}"));
        var area = new Element { TakesTaps = true, Size = new Vector2(200), Content = { button, second } };
        layer.Add(area);

        Click();
        Click();
        Assert.Equal(["click", "first False", "second True", "click"], raised);

        button.IsUsable = false;
        second.IsUsable = false;
        Click();
        Assert.Equal(4, raised.Count);
        Assert.Equal(ControlState.Disabled, button.State);
    }

    [Fact]
    public void ListFollowsTheFingerGlidesAndComesToRest()
    {
        var list = new ScrollView { Size = new Vector2(400, 600), Content = { new Element { Height = 3000 } } };
        layer.Add(list);
        test.Step();
        Assert.Equal(1, list.Scrolled);

        test.Host.Input.MoveMouse(new Vector2(270, 560));
        test.Host.Input.Press(Key.MouseLeft);

        for (var y = 560; y >= 400; y -= 20)
        {
            test.Host.Input.MoveMouse(new Vector2(270, y));
            test.Step();
        }

        test.Host.Input.Release(Key.MouseLeft);
        test.Step();
        var letGo = list.Scrolled;
        Assert.InRange(letGo, 0.8f, 0.9f);
        Assert.True(list.Velocity.Y > 500);

        test.Step(300);
        Assert.True(list.Scrolled < letGo);
        Assert.Equal(Vector2.Zero, list.Velocity);

        list.Velocity = new Vector2(0, -50000);
        test.Step(200);
        Assert.Equal(1, list.Scrolled);

        test.Host.Input.Scroll(-2);
        test.Step(100);
        Assert.Equal(360, list.Content.Offset.Y, 0.5);
    }

    [Fact]
    public void PinStaysOverAPlaceOfTheWorldAndKeepsItsSize()
    {
        var camera = new Camera { Size = 10 };
        var lorry = new SceneObject("lorry") { Position = new Vector3(0, 0, 30) };
        var bar = new Element { Size = new Vector2(80, 20) };
        test.Host.Scene.Add(new SceneObject("camera") { camera });
        test.Host.Scene.Add(lorry);
        layer.Add(new WorldPin { Target = lorry, Spot = new Vector3(0, 5, 0), Content = { bar } });
        test.Step();
        AssertNear(new Vector2(0, 480), new Vector2(bar.WorldPosition.X, bar.WorldPosition.Y));

        lorry.Position -= new Vector3(0, 5, 0);
        camera.Size = 5;
        test.Step();
        AssertNear(Vector2.Zero, new Vector2(bar.WorldPosition.X, bar.WorldPosition.Y));
        Assert.Equal(new Vector2(80, 20), bar.ActualSize);
    }

    [Fact]
    public void TextIsNeverWiderOrHigherThanItsRoom()
    {
        var style = new TextStyle { Size = 50 };
        var label = new Label("Upgrade") { Style = style, Size = new Vector2(300, 110) };
        var natural = new Label("Upgrade") { Style = style };
        layer.Add(label);
        layer.Add(natural);
        layer.LayOut();
        Assert.InRange(natural.ActualSize.X, 150, 200);

        using var painter = new CanvasPainter(test.Host);

        foreach (var text in (string[])["Verbesserung kaufen", "Schnellverladung der Lastwagen", "升级金矿升级金矿升级金矿"])
        {
            label.Text = text;
            natural.Active = false;
            var quad = Assert.Single(painter.Paint().ToArray());
            Assert.InRange(quad.Matrix.M11, 75, 170);
            Assert.InRange(quad.Matrix.M22, 20, 70);
        }
    }

    [Fact]
    public void EqualLooksSharePixelsAndNothingIsAllocatedAtRest()
    {
        var plain = new PlainLook(0xFF0000);
        layer.Add(new Graphic { Look = plain, Size = new Vector2(200, 50) });
        layer.Add(new Graphic { Look = new PlainLook(0xFF0000), Size = new Vector2(600, 50) });
        layer.Add(new Label("12.48 M"));
        using var painter = new CanvasPainter(test.Host);
        var quads = painter.Paint().ToArray();
        Assert.Equal(7, quads.Length);
        Assert.Equal(2, quads.Select(quad => quad.Pixels).Distinct().Count());
        Assert.Equal(1, PlainLook.Painted.Value);

        for (var i = 0; i < 5; i++)
        {
            painter.Paint();
        }

        var before = GC.GetAllocatedBytesForCurrentThread();

        for (var i = 0; i < 100; i++)
        {
            painter.Paint();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void WindowIsSeenOnlyWhenAllOfItIsPaintedAndOldTextStaysUntilTheNewOneIs()
    {
        var easel = new SlowBackground();
        using var host = new Host(new HostOptions { DataFolder = test.Host.DataFolder, Background = easel });
        using var scope = host.Enter();
        var label = new Label("1");
        host.Scene.Add(new CanvasLayer { Content = { new Element { AppearsWhole = true, Content = { label } } } });
        using var painter = new CanvasPainter(host);
        Assert.True(painter.Paint().IsEmpty);

        easel.Finish();
        host.Step(0.02);
        Assert.Equal(1, painter.Paint().Length);
        var before = painter.Paint()[0].Pixels;

        label.Text = "2";
        Assert.Same(before, painter.Paint()[0].Pixels);
        easel.Finish();
        host.Step(0.02);
        Assert.NotSame(before, painter.Paint()[0].Pixels);
    }

    [Fact]
    public void WindowFadesInOnceItCanBeSeen()
    {
        var easel = new SlowBackground();
        using var host = new Host(new HostOptions { DataFolder = test.Host.DataFolder, Background = easel });
        using var scope = host.Enter();
        var window = new Element { AppearsWhole = true, Alpha = 0, Content = { new Label("1") } };
        host.Scene.Add(new CanvasLayer { Content = { window } });
        window.AnimateAlpha(1).Over(1);
        using var painter = new CanvasPainter(host);
        Play(2);
        Assert.InRange(window.Alpha, 0.01f, 0.2f);

        easel.Finish();
        Play(0.5);
        Assert.InRange(window.Alpha, 0.4f, 0.8f);

        void Play(double seconds)
        {
            for (var played = 0.0; played < seconds; played += 0.1)
            {
                host.Step(0.1);
                painter.Paint();
            }
        }
    }

    [Fact]
    public void MissingSpriteIsReportedByNameAndShownAsPlaceholder()
    {
        layer.Add(new Image { Sprite = new Sprite("nowhere", "nothing"), Size = new Vector2(100) });
        using var painter = new CanvasPainter(test.Host);
        var quad = Assert.Single(painter.Paint().ToArray());
        Assert.Contains("nowhere/nothing", Assert.Single(test.Lines).Text);
        Assert.NotEqual(0, quad.Pixels!.Bitmap!.GetPixel(20, 20).Alpha);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");

    private string? Tapped(float x, float y) =>
        test.Host.Canvas.Find(test.Host.Canvas.ToScreen(new Vector2(x, y)))?.Name;

    private void Click()
    {
        test.Host.Input.MoveMouse(test.Host.Screen.Size / 2);
        test.Host.Input.Press(Key.MouseLeft);
        test.Host.Input.Release(Key.MouseLeft);
        test.Step(3);
    }

    /// <summary>Works only when the test lets it.</summary>
    private sealed class SlowBackground : IBackground
    {
        private readonly List<Action> waiting = [];

        public Task<T> Run<T>(Func<T> work)
        {
            var result = new TaskCompletionSource<T>();
            waiting.Add(() => result.SetResult(work()));
            return result.Task;
        }

        public void Finish()
        {
            waiting.ForEach(work => work());
            waiting.Clear();
        }
    }

    private sealed record PlainLook(Colour Colour) : Look
    {
        public static readonly PerHost<int> Painted = new(() => 0);

        public override float EndsFor(float height) => 20;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            Painted.Value++;
            canvas.Clear(Colour.ToSkia());
        }
    }
}
