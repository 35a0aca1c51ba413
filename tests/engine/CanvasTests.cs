using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Input;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;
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
    public void WhatHasNoPlaceInAnOrderHoldsToItsAnchor()
    {
        foreach (var order in (Arrangement[])[new Row(), new Grid(), new Shelves { Column = 100 }])
        {
            var mark = new Element { IsInLayout = false, Anchor = Anchor.TopRight, Size = new Vector2(20) };
            order.Size = new Vector2(300);
            order.Add(mark);
            order.Add(new Element { Size = new Vector2(100) });
            layer.Add(order);
            layer.LayOut();
            Assert.Equal(new Vector3(150, 150, 0), mark.WorldPosition);
        }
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
    public void WhatHasJustChangedAndGoesElsewhereIsLaidOutThere()
    {
        var coin = new Element { Size = new Vector2(40) };
        var place = new Element { Size = new Vector2(300) };
        layer.Add(new Row { Content = { coin } });
        layer.Add(place);
        layer.LayOut();
        coin.Width = 80;
        place.Add(coin);
        layer.LayOut();
        Assert.Equal(80, coin.ActualSize.X);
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
    public void ListShowsAPartOfItEvenInAWindowThatIsStillToGrow()
    {
        var part = new Element { Height = 100 };
        var list = new ScrollView { Size = new Vector2(400, 600), Content = { new Element { Height = 3000 }, part } };
        var window = new Element { Scale = new Vector3(0, 0, 1), Content = { list } };
        layer.Add(window);
        list.Show(part);
        Assert.Equal(0, list.Scrolled);
    }

    [Fact]
    public void PinStaysOverAPlaceOfTheWorldAndKeepsItsSize()
    {
        var camera = new Camera { Size = 10 };
        var lorry = new SceneObject("lorry") { Position = new Vector3(0, 0, 30) };
        var bar = new Element { Size = new Vector2(80, 20) };
        var hand = new Pointing(bar);
        test.Host.Scene.Add(new SceneObject("camera") { camera });
        test.Host.Scene.Add(new SceneObject("hand") { hand });
        test.Host.Scene.Add(lorry);
        layer.Add(new WorldPin { Target = lorry, Spot = new Vector3(0, 5, 0), Content = { bar } });
        test.Step();
        AssertNear(new Vector2(0, 480), new Vector2(bar.WorldPosition.X, bar.WorldPosition.Y));

        lorry.Position -= new Vector3(0, 5, 0);
        camera.Size = 5;
        test.Step();
        AssertNear(Vector2.Zero, new Vector2(bar.WorldPosition.X, bar.WorldPosition.Y));
        Assert.Equal(new Vector2(80, 20), bar.ActualSize);
        Assert.Equal(bar.WorldPosition, hand.Place);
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
    public void WhateverFillsTheWidestScreenReachesItsEdges()
    {
        test.Host.Screen.Resize(9000, 1440);
        using var painter = new CanvasPainter(test.Host);

        foreach (var wide in (Graphic[])[new Fill(), new() { Look = new PlainLook(0xFF0000) }, new() { Look = new PlainLook(0xFF0000, 0) }])
        {
            wide.Anchor = Anchor.Fill;
            layer.Add(wide);
            var quads = painter.Paint().ToArray();
            Assert.Equal((0, 9000), (quads.Min(quad => quad.Bounds.Left), quads.Max(quad => quad.Bounds.Right)));
            Assert.All(quads, quad => Assert.InRange(quad.Pixels?.Size.Width ?? 0, 0, 4000));
            wide.Destroy();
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
    public void WindowIsSeenOnceAllOfItIsPaintedAndItsClocksBeginThen()
    {
        using var slow = new SlowCanvas();
        var count = new Element();
        var picture = new Graphic { Look = new PlainLook(Colour.White), Size = new Vector2(50), Content = { count } };
        var window = new Element { AppearsWhole = true, Alpha = 0, Content = { new Label("12"), picture } };
        var shade = new Element { AppearsWith = window, Alpha = 0 };
        slow.Show(window);
        slow.Show(shade);
        window.AnimateAlpha(1).Over(1);
        shade.AnimateAlpha(1).Over(1);
        count.AnimateOffset(new Vector2(100, 0)).Over(1).With(Ease.Linear);
        slow.Play(2);
        Assert.InRange(window.Alpha, 0.01f, 0.2f);
        Assert.Equal(window.Alpha, shade.Alpha);
        Assert.InRange(count.Offset.X, 0, 20);
        Assert.Empty(slow.Paint());

        slow.Background.Finish();
        slow.Play(0.5);
        Assert.InRange(window.Alpha, 0.4f, 0.8f);
        Assert.InRange(count.Offset.X, 40, 80);
    }

    /// <summary>What comes late in a frame starts in the next one.</summary>
    [Fact]
    public void WindowIsNotSeenBeforeItHasStarted()
    {
        using var slow = new SlowCanvas();
        var window = new Element { AppearsWhole = true, Content = { new Fill { Size = new Vector2(50) } } };
        window.Add(new Decorating(window));
        slow.Show(window);
        Assert.Empty(slow.Paint());
        slow.Play(0.1);
        Assert.Empty(slow.Paint());
        slow.Background.Finish();
        Assert.NotEmpty(slow.Paint());
    }

    [Fact]
    public void RowOfAWindowThatIsNotSeenYetHasNothingToShowAgain()
    {
        using var slow = new SlowCanvas();
        var row = new Element { ChangesWhole = true, Content = { new Fill { Size = new Vector2(50) } } };
        var picture = new Graphic { Look = new PlainLook(Colour.White), Size = new Vector2(50) };
        slow.Show(new Element { AppearsWhole = true, Content = { row, picture } });
        Assert.Empty(slow.Paint());
        row.Add(new Graphic { Look = new PlainLook(0x808080), Size = new Vector2(50) });
        Assert.Empty(slow.Paint());
        slow.Background.Finish();
        Assert.NotEmpty(slow.Paint());
    }

    [Fact]
    public void WhatBelongsTogetherChangesInOneFrame()
    {
        using var slow = new SlowCanvas();
        var price = new Graphic { Look = new PlainLook(0x00FF00), Size = new Vector2(50) };
        var label = new Label("12.5K");
        var row = new Element { ChangesWhole = true, Size = new Vector2(200), Content = { price, label } };
        var list = new Element { ChangesWhole = true, Content = { row, new Label("Mine") } };
        slow.Show(list);
        slow.Paint();
        slow.Background.Finish();
        var before = slow.Paint();
        Assert.Equal(5, before.Length);

        // The text could change at once, but it waits for the colour; so does what grows. The row still goes along with its list.
        price.Look = new PlainLook(0x808080);
        label.Text = "Locked";
        row.Offset = new Vector2(0, 100);
        row.AnimateScale(2).Over(0.2);
        slow.Paint();
        slow.Play(0.2);
        var held = slow.Paint();
        var way = held[0].Matrix.Translation - before[0].Matrix.Translation;
        Assert.Equal(before.Select(quad => quad.Pixels), held.Select(quad => quad.Pixels));
        Assert.Equal(-100 * slow.Host.Canvas.Scale, way.Y, 1f);
        Assert.Equal(Vector3.One, row.Scale);

        slow.Background.Finish();
        slow.Play(0.1);
        Assert.Empty(slow.Paint().Select(quad => quad.Pixels).Intersect(before[..4].Select(quad => quad.Pixels)));

        // A list whose rows are replaced is never empty.
        var last = slow.Paint();
        row.Destroy();
        list.Add(new Graphic { Look = new PlainLook(0xFF0000), Size = new Vector2(90) });
        slow.Play(0.1);
        Assert.Equal(last.Select(quad => quad.Pixels), slow.Paint().Select(quad => quad.Pixels));
        slow.Background.Finish();
        slow.Play(0.1);
        Assert.Equal(4, slow.Paint().Length);
    }

    [Fact]
    public void WhatChangesAllTheTimeIsSeenAllTheSame()
    {
        using var slow = new SlowCanvas();
        var ring = new Graphic { Look = new PlainLook(0), Size = new Vector2(50) };
        var label = new Label("0");
        slow.Show(new Element { ChangesWhole = true, Content = { ring, label } });
        slow.Background.Finish();
        slow.Paint();
        var texts = new HashSet<Pixels?>();

        for (var i = 1; i < 60; i++)
        {
            ring.Look = new PlainLook(Colour.White.WithAlpha(i / 60f));
            label.Text = $"{i}";
            texts.Add(slow.Paint()[^1].Pixels);
        }

        Assert.InRange(texts.Count, 30, 60);
    }

    [Fact]
    public void ShortTextsAreNeverLateAndAWrittenOneIsPaintedOnce()
    {
        using var slow = new SlowCanvas();
        var words = new string('m', 200);
        var label = new Label("7") { Size = new Vector2(600, 300), IsSentence = true, Align = Placing.Start };
        slow.Show(label);
        Assert.Single(slow.Paint());

        label.Text = $"{words[..30]} {words}";
        label.VisibleLetters = 0;
        Assert.Empty(slow.Paint());
        Assert.Equal(1, slow.Background.Finish());

        label.VisibleLetters = 5;
        slow.Play(0.1);
        var few = Assert.Single(slow.Paint());
        label.VisibleLetters = 15;
        var more = Assert.Single(slow.Paint());
        Assert.Equal(3, more.Matrix.M11 / few.Matrix.M11, 0.3f);
        label.VisibleLetters = 35;
        Assert.Equal(2, slow.Paint().Length);
        label.VisibleLetters = int.MaxValue;
        Assert.Same(few.Pixels, Assert.Single(slow.Paint()).Pixels);
        Assert.Equal(0, slow.Background.Finish());
    }

    /// <summary>Whatever lies behind a scrolling list would shine through as a line.</summary>
    [Theory]
    [InlineData(366.7f)]
    [InlineData(367.4f)]
    [InlineData(368)]
    public void PicturesThatTouchLeaveNoGapWhereverTheyAre(float height)
    {
        var column = new Column();

        for (var i = 0; i < 4; i++)
        {
            column.Add(new Graphic { Look = new PlainLook(Colour.White), Size = new Vector2(30, height) });
        }

        layer.Add(column);
        using var painter = new CanvasPainter(test.Host);

        for (var offset = 0f; offset < 4; offset += 0.1f)
        {
            column.Offset = new Vector2(0, offset);
            var rows = painter.Paint().ToArray().Select(quad => quad.Bounds).ToList();
            Assert.All(rows.Zip(rows.Skip(1)), pair => Assert.InRange(pair.Second.Top - pair.First.Bottom, -1, 0));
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

    /// <summary>A canvas for which nothing is painted beside the game before the test says so.</summary>
    private sealed class SlowCanvas : IDisposable
    {
        private readonly TestHost test;
        private readonly CanvasPainter painter;

        public SlowCanvas()
        {
            test = new TestHost(folder => new() { DataFolder = folder, Background = Background });
            painter = new CanvasPainter(Host);
        }

        public LazyBackground Background { get; } = new();

        public Host Host => test.Host;

        public void Show(Element element) => Host.Scene.Add(new CanvasLayer { Content = { element } });

        public Quad[] Paint() => painter.Paint().ToArray();

        public void Play(double seconds)
        {
            for (var played = 0.0; played < seconds; played += 0.1)
            {
                Host.Step(0.1);
                painter.Paint();
            }
        }

        public void Dispose()
        {
            painter.Dispose();
            test.Dispose();
        }
    }

    private sealed record PlainLook(Colour Colour, float Ends = 20) : Look
    {
        public static readonly PerHost<int> Painted = new(() => 0);

        public override float EndsFor(float height) => Ends;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            Painted.Value++;
            canvas.Clear(Colour.ToSkia());
        }
    }

    /// <summary>Gives a window something large to show, as late as its start.</summary>
    private sealed class Decorating(Element window) : Component
    {
        protected override void Start() => window.Add(new Graphic { Look = new PlainLook(Colour.White), Size = new Vector2(50) });
    }

    /// <summary>Points at an element, and came before it.</summary>
    private sealed class Pointing(Element target) : Component, ILateUpdate
    {
        public Vector3 Place { get; private set; }

        public void LateUpdate() => Place = target.WorldPosition;
    }
}
