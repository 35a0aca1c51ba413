using System.Numerics;
using Engine.Canvas;
using Engine.Input;
using Engine.Scene;

namespace EngineTests;

public sealed class PointerTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly List<string> calls = [];
    private readonly FlatSurface surface = new();
    private readonly SceneObject list;
    private readonly SceneObject button;

    public PointerTests()
    {
        button = new SceneObject("button") { new Clickable(calls), new SceneObject("label") };
        list = new SceneObject("list") { new Draggable(calls), button };
        test.Host.Scene.Add(list);
        test.Host.Pointers.Add(surface);
        surface.Under = button.Children[0];
    }

    private PlayerInput Input => test.Host.Input;

    public void Dispose() => test.Dispose();

    [Fact]
    public void QuickClickIsDownForOneWholeFrameWhereItWentDown()
    {
        Input.MoveMouse(new Vector2(50, 50));
        Input.Press(Key.MouseLeft);
        Input.MoveMouse(new Vector2(60, 50));
        Input.Release(Key.MouseLeft);
        Input.Press(Key.MouseLeft);

        test.Step();
        Assert.True(Input.WasPressed(Key.MouseLeft));
        Assert.Equal([new Touch(0, new Vector2(50, 50))], Input.Touches);
        Assert.Equal(["enter button", "down button"], calls);

        test.Step();
        Assert.True(Input.WasReleased(Key.MouseLeft));
        Assert.Empty(Input.Touches);
        Assert.Equal(["up button", "click button"], calls[2..]);

        test.Step();
        Assert.True(Input.WasPressed(Key.MouseLeft));
    }

    /// <summary>Who taps through something buys nothing that comes to light below his finger.</summary>
    [Fact]
    public void WaryThingTakesNoTapThatWasMeantForWhatLayThereBefore()
    {
        var (clicks, price) = (0, new Button { IsWary = true });
        price.Clicked.Add(() => clicks++);
        var sold = new SceneObject("sold") { price };
        test.Host.Scene.Add(sold);
        Tap(50);
        surface.Under = sold;
        Tap(52);
        test.Step(40);
        Tap(52);
        test.Step(40);
        Tap(52);
        Assert.Equal(0, clicks);
        Tap(150);
        Assert.Equal(1, clicks);
        surface.Under = button;
        Tap(50);
        surface.Under = sold;
        test.Step(60);
        Tap(50);
        Tap(50);
        Assert.Equal(3, clicks);
        surface.Under = button;
        Tap(50);
        test.Step(200);
        test.Host.Pointers.ExpectLateTap(seconds: 3);
        surface.Under = sold;
        Tap(50);
        test.Step(100);
        Tap(50);
        Assert.Equal(3, clicks);

        void Tap(float x)
        {
            Click(new Vector2(x, 50));
            test.Step();
            test.Step();
        }
    }

    [Fact]
    public void WaryThingTakesTheTapOfWhoeverHasMovedAListThere()
    {
        var (clicks, price) = (0, new Button { IsWary = true });
        price.Clicked.Add(() => clicks++);
        var sold = new SceneObject("sold") { price };
        test.Host.Scene.Add(sold);
        Input.MoveMouse(new Vector2(50, 50));
        Input.Press(Key.MouseLeft);
        test.Step();
        Input.MoveMouse(new Vector2(250, 50));
        Input.Release(Key.MouseLeft);
        test.Step();
        surface.Under = sold;
        Click(new Vector2(52, 50));
        test.Step();
        test.Step();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void WhoeverClicksFasterThanItIsDrawnIsAnsweredSoon()
    {
        for (var i = 0; i < 100; i++)
        {
            Click(new Vector2(500, 500));
        }

        Click(new Vector2(50, 50));

        for (var i = 0; i < 6; i++)
        {
            test.Step();
        }

        Assert.Contains("click button", calls);
        test.Step();
        Assert.False(Input.IsHeld(Key.MouseLeft) || Input.WasReleased(Key.MouseLeft));
    }

    [Fact]
    public void FingersMayPressWhereTheMouseIsStillDown()
    {
        for (var i = 0; i < 5; i++)
        {
            Input.Press(Key.MouseLeft);
        }

        Input.Release(Key.MouseLeft);

        for (var i = 0; i < 6; i++)
        {
            test.Step();
        }

        Assert.False(Input.IsHeld(Key.MouseLeft));
    }

    [Fact]
    public void DragGoesToTheListAboveAndCancelsTheClick()
    {
        Input.TouchDown(0, new Vector2(50, 50));
        test.Step();
        Input.TouchMove(0, new Vector2(50, 55));
        test.Step();
        Assert.DoesNotContain("drag list", calls);

        Input.TouchMove(0, new Vector2(50, 90));
        test.Step();
        Input.TouchUp(0);
        test.Step();
        Assert.Equal(["enter button", "down button", "up button", "begin list", "drag list", "end list"], calls);
    }

    [Fact]
    public void PressThatLeavesItsObjectIsNoClick()
    {
        Input.MoveMouse(new Vector2(50, 50));
        Input.Press(Key.MouseLeft);
        test.Step();
        surface.Under = null;
        Input.Release(Key.MouseLeft);
        test.Step();
        Assert.Equal(["enter button", "down button", "exit button", "up button"], calls);
    }

    [Fact]
    public void FrontMostSurfaceTakesThePointerAndTheWorldMovesWithDrags()
    {
        var house = new SceneObject("house") { new Clickable(calls) };
        test.Host.Scene.Add(house);
        test.Host.Pointers.Add(new FlatSurface { Order = -1, MovesWithDrags = true, Under = house });
        Assert.Same(surface.Under, test.Host.Pointers.Find(default));

        surface.Under = null;
        Assert.Same(house, test.Host.Pointers.Find(default));
        Assert.Null(test.Host.Pointers.Find(default, lowestOrder: 0));

        Input.MoveMouse(new Vector2(0, 50));
        Input.Press(Key.MouseLeft);
        test.Step();
        Input.MoveMouse(new Vector2(0, 100));
        test.Step();
        Input.Release(Key.MouseLeft);
        test.Step();
        Assert.Equal(["enter house", "down house", "up house"], calls);
    }

    [Fact]
    public void LaterHandlerOfAnObjectIsCalledLaterAndAFailureStopsNothing()
    {
        button.Add(new Failing());
        button.Add(new Clickable(calls, "tutorial"));
        Input.MoveMouse(new Vector2(50, 50));
        Input.Press(Key.MouseLeft);
        Input.Release(Key.MouseLeft);
        test.Step(2);
        Assert.Equal(["click button", "click tutorial"], calls[^2..]);
        Assert.Single(test.Lines);
    }

    [Fact]
    public void HandlerThatLeavesHidesTheClickFromNobodyAndItsSuccessorWaitsForTheNext()
    {
        button.Add(new Leaving(new Clickable(calls, "successor")));
        button.Add(new Clickable(calls, "neighbour"));
        Click(new Vector2(50, 50));
        test.Step(2);
        Assert.Equal(["click button", "click neighbour"], calls[^2..]);
    }

    private void Click(Vector2 place)
    {
        Input.MoveMouse(place);
        Input.Press(Key.MouseLeft);
        Input.Release(Key.MouseLeft);
    }

    private sealed class FlatSurface : IPointerSurface
    {
        public int Order { get; init; }

        public bool MovesWithDrags { get; init; }

        public SceneObject? Under { get; set; }

        public SceneObject? Find(Vector2 screenPoint) => Under;
    }

    private sealed class Clickable(List<string> calls, string? name = null)
        : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public void PointerDown(Pointer pointer) => Record("down");

        public void PointerUp(Pointer pointer) => Record("up");

        public void PointerClick(Pointer pointer) => Record("click");

        public void PointerEnter(Pointer pointer) => Record("enter");

        public void PointerExit(Pointer pointer) => Record("exit");

        private void Record(string call) => calls.Add($"{call} {name ?? SceneObject.Name}");
    }

    private sealed class Draggable(List<string> calls) : Component, IDragBegin, IDrag, IDragEnd
    {
        public void DragBegin(Pointer pointer) => calls.Add("begin list");

        public void Drag(Pointer pointer) => calls.Add("drag list");

        public void DragEnd(Pointer pointer) => calls.Add("end list");
    }

    private sealed class Failing : Component, IPointerClick
    {
        public void PointerClick(Pointer pointer) => throw new InvalidOperationException("on purpose");
    }

    private sealed class Leaving(Component successor) : Component, IPointerClick
    {
        public void PointerClick(Pointer pointer)
        {
            SceneObject.Add(successor);
            Destroy();
        }
    }
}
