/*
 * Drives a game run frame by frame with made-up touches, wheel turns and window sizes, and checks
 * what the camera then shows of the land. The constructor puts a new CameraRig into the scene of a
 * new GameRun, and xUnit builds the class anew for each test, so no test sees the view another one
 * left. Flights, loans and input are started first and then need frames from Step before they can
 * be checked, while a resize is often checked without any. GroundUnder turns a point of the screen
 * into a place on the land, which lets the tests compare places instead of camera numbers.
 */
using System.Numerics;
using Engine;
using Engine.Contacts;
using Engine.Scene;
using Shaftwell.Cameras;
using Shaftwell.Scene;
using Wicker.Payloads;
using Wicker.Views;

namespace GameTests.Cameras;

public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// The middle of a window of 540 by 960, which these tests take as the size at the start. After
    /// a resize it is only a point on the screen, so tests that need the true middle halve
    /// host.Screen.Size.
    /// </summary>
    private static readonly Vector2 Centre = new(270, 480);

    private readonly GameRun run = new();
    private readonly Host host;
    private readonly CameraRig rig = new();

    public CameraTests()
    {
        host = run.Host;
        host.Scene.Add(rig);
    }

    private static CameraMovementByFingerInsideBounds Mover => CameraMovementByFingerInsideBounds.I!;

    private static CameraLoan Loan => CameraLoan.I!;

    private static CameraMobilePinchZoom Zoom => CameraMobilePinchZoom.I!;

    public void Dispose() => run.Dispose();

    [Fact]
    public void RootOfTheCameraIsWhereScriptsSayAndShowsThePlace()
    {
        var diamondMine = new Vector3(38, 0, -70.3f);
        // The speed is in units per second: 1000 covers up to 400 units in the 20 frames that
        // follow, so the flight is over before the check. MoveTo places the root, here above the
        // mine, while ShowInMiddle below takes the place on the land itself, and both must centre
        // the mine.
        Mover.MoveTo(new Vector3(38, 2, -70.3f), 1000);
        Step(20);
        Assert.True(Vector2.Distance(Centre, rig.Camera.ToScreen(diamondMine)) < 0.1f);

        Mover.ShowInMiddle(diamondMine, 1000);
        Step(20);
        Assert.True(Vector2.Distance(Centre, rig.Camera.ToScreen(diamondMine)) < 0.1f);
    }

    [Fact]
    public void TallScreenShowsMoreLandAndNotLessOfItsWidth()
    {
        // Size times aspect measures the width seen. From 540 by 960 to 540 by 1260 the aspect
        // falls from 0.5625 to about 0.4286, so Size has to grow by 1.3125 to keep it.
        var width = rig.Camera.Size * rig.Camera.Aspect;
        host.Screen.Resize(540, 1260);
        Assert.Equal(width, rig.Camera.Size * rig.Camera.Aspect, 0.01f);
        host.Screen.Resize(1260, 540);
        Assert.Equal(Zoom.Overview, rig.Camera.Size);
    }

    [Fact]
    public void WideWindowThatBecomesNarrowAgainShowsWhatItShowedBefore()
    {
        var place = rig.Root.Position - new Vector3(20, 0, 0);
        Mover.MoveTo(place, 1000);
        Step(20);
        host.Screen.Resize(1600, 960);
        // This guards the test itself: if the wide window did not push the root aside by more than
        // 1, finding it back in place at the end would prove nothing.
        Assert.NotEqual(place.X, rig.Root.Position.X, 1f);
        host.Screen.Resize(540, 960);
        Assert.Equal(place.X, rig.Root.Position.X, 0.01f);
    }

    [Fact]
    public void WindowWiderThanTheMapShowsAsMuchSeaAtBothEnds()
    {
        // Asks for a place well east of the start, so that a view which merely kept its X on
        // resizing would not pass.
        Mover.SetPosition(rig.Root.Position + new Vector3(100, 0, 0));
        Step(1);
        host.Screen.Resize(1500, 500);
        var middle = GroundUnder(host.Screen.Size / 2).X;
        Assert.Equal(CameraRig.Middle.X, middle, 0.1f);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(960, 1040)]
    [InlineData(1280, 800)]
    [InlineData(1920, 1080)]
    [InlineData(2560, 1080)]
    public void GameBeginsWithTheWholeGoldLineAndLittleSeaBesideIt(int width, int height)
    {
        host.Screen.Resize(width, height);
        Place[] corners = [Places.GoldTower, Places.Exchange, Places.Foundry, Places.GoldWarehouse];
        Assert.All(corners, place =>
        {
            // Dividing by the window size gives shares, so one range serves all the shapes. At 540
            // by 960 a corner must lie between 27 and 513 across and between 96 and 787 down,
            // which leaves more room at the bottom than at the top.
            var seen = rig.Camera.ToScreen(SiteMap.Ground(place.Spot)) / host.Screen.Size;
            Assert.InRange(seen.X, 0.05f, 0.95f);
            Assert.InRange(seen.Y, 0.1f, 0.82f);
        });
        // The westernmost X of the shore, taken at the Z of the refinery. It must be seen in the
        // left 22 percent, which is before pixel 118.8 in a window 540 wide, so that little sea is
        // left beside the land.
        var west = new Vector2(Coast.Shore.Min(static point => point.X), Places.GoldRefinery.Z);
        Assert.True(rig.Camera.ToScreen(SiteMap.Ground(west)).X < 0.22f * width);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ViewGoesBackWithThePlayerUnlessHeHasMovedMeanwhile(bool drags)
    {
        Mover.ShowInMiddle(new Vector3(-6.5f, 0, -68.5f), 1000);
        Step(20);
        var place = rig.Root.Position;
        // The loan has to begin before the view flies off, since the place and zoom of this moment
        // are what Return goes back to.
        Loan.Borrow(this);
        Mover.ShowInMiddle(new Vector3(43.5f, 0, -88.5f), 1000);
        Zoom.ZoomTo(40, 5);
        Step(100);

        if (drags)
        {
            // The finger goes from (270, 480) to (189, 336) during the loan. That makes the view
            // the player's own, so Return must then leave both place and zoom alone.
            Drag(Centre, Centre * 0.7f, frames: 10);
            host.Input.TouchUp(0);
            Step(1);
        }

        var taken = rig.Root.Position;
        Loan.Return(this, after: 0.5);
        // 20 frames are 0.4 seconds and the return waits for 0.5, so the root may not have moved
        // at all yet. The 100 frames after that cover the rest of the wait and the way back.
        Step(20);
        Assert.Equal(taken, rig.Root.Position);
        Step(100);
        Assert.Equal(drags ? taken.X : place.X, rig.Root.Position.X, 0.01f);
        Assert.Equal(drags ? 40 : Zoom.MaxZoom, rig.Camera.Size, 0.01f);
    }

    /// <summary>Something that was shown over the sea leaves him past the edge that flights keep to, and he may drag the land there.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void ViewGoesBackToWhereThePlayerWasAlsoPastTheEdge(int width, int height)
    {
        host.Screen.Resize(width, height);
        var pilot = CameraPilot.I!;
        // Leg.Exactly with no time puts the view past the edge at once. The short drag after it
        // makes this a place the player has chosen, and it is read only once the finger is up.
        pilot.Fly(Leg.Exactly(new Viewpoint(new Vector3(43.5f, 0, -182), 40), 0));
        Step(2);
        var middle = host.Screen.Size / 2;
        Drag(middle, middle + new Vector2(60, 0), frames: 5);
        host.Input.TouchUp(0);
        Step(2);
        var place = rig.Root.Position;

        // The second window opens while the view still goes back from the first.
        for (var steps = 5; steps <= 100; steps += 95)
        {
            // The rounds allow 5 and then 100 frames for the way back. After 0.1 seconds the
            // second loan begins in mid-flight, and it must still lead back to the place from
            // before the first loan, not to the point in passing.
            Loan.Borrow(this);
            pilot.Fly(Leg.Exactly(new Viewpoint(new Vector3(23.5f, 0, -58.5f), 40), 0.4));
            Step(40);
            Loan.Return(this);
            Step(steps);
        }

        Assert.True(Vector3.Distance(place, rig.Root.Position) < 0.01f, $"{place} and then {rig.Root.Position}");
    }

    /// <summary>A taller window shows more of what lies beyond the coast where he was.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void ViewThatGoesBackToTheCoastInATallerWindowShowsNoMoreSea(int down)
    {
        host.Screen.Resize(1280, 720);

        for (var i = 0; i < 12; i++)
        {
            // With down at 1 the finger goes up from 480 to 180, which brings land of greater Z
            // into sight. Twelve such drags are meant to press the view against the coast, where
            // the bounds stop it.
            Drag(Centre, Centre - new Vector2(0, 300 * down), frames: 3);
            host.Input.TouchUp(0);
            Step(2);
        }

        Loan.Borrow(this);
        Mover.ShowInMiddle(new Vector3(23.5f, 0, -58.5f), 1000);
        Step(20);
        // The window changes shape during the loan, so the remembered place has to be fitted to
        // the new shape on the way back. Otherwise the taller view would reach beyond the coast.
        host.Screen.Resize(540, 1260);
        Loan.Return(this);
        Step(100);
        // Looks at the bottom edge of the screen for the southern coast and at the top edge for
        // the northern one. Measured from the middle of the map, the land there must end at the
        // bound, with a minus sign in the north.
        var coast = GroundUnder(new Vector2(270, down > 0 ? 1260 : 0)).Z - CameraRig.Middle.Z;
        Assert.Equal(Mover.MapBoundsHalfSize.Y * down, coast, 1f);
    }

    [Theory]
    [InlineData(540, 960, 1500, 500, 0.2)]
    [InlineData(540, 960, 1500, 500, 0.6)]
    [InlineData(1500, 500, 540, 960, 0.2)]
    [InlineData(1500, 500, 540, 960, 0.6)]
    public void WayHomeEndsThereAlsoIfTheWindowIsResizedMeanwhile(
        int width, int height, int newWidth, int newHeight, double secondsOfReturn)
    {
        host.Screen.Resize(width, height);
        var pilot = CameraPilot.I!;
        Loan.Borrow(this);
        Mover.ShowInMiddle(new Vector3(43.5f, 0, -88.5f), 1000);
        Step(20);
        Loan.Return(this, after: 0.4);
        // 0.2 seconds make 10 frames, which ends within the wait of 0.4, and 0.6 make 30, which
        // ends 0.2 seconds into the way home. The resize thus meets a return that waits and one
        // that flies.
        Step((int)(secondsOfReturn / 0.02));
        host.Screen.Resize(newWidth, newHeight);
        Step(100);
        var place = rig.Root.Position;
        // Home is read after the resize and flown to without time, so it gives the place that
        // belongs to the new window. The earlier position has to be stored first, as this flight
        // overwrites it.
        pilot.Fly(new Leg(pilot.Home, 0));
        Step(2);
        Assert.Equal(rig.Root.Position.X, place.X, 0.1f);
    }

    /// <summary>Only then a window of another shape shows it as well.</summary>
    [Fact]
    public void PlayerIsHomeFromHoweverNearHeComes()
    {
        var pilot = CameraPilot.I!;

        for (var size = Zoom.MinZoom; size < Zoom.MaxZoom; size++)
        {
            // The first leg jumps near the land at this size and the second goes home in 0.1
            // seconds. Home and Here are compared without tolerance, so a tiny remainder from any
            // of the sizes fails the test.
            pilot.Fly(new Leg(new Viewpoint(new Vector3(43.5f, 0, -88.5f), size), 0), new Leg(pilot.Home, 0.1));
            Step(20);
            Assert.Equal(pilot.Home, pilot.Here);
        }
    }

    /// <summary>Whatever closes a window may send the view home, before that moves in the same frame.</summary>
    [Fact]
    public void FlightWithoutTimeThatBeginsWithinAFrameIsThereAtOnce()
    {
        var pilot = CameraPilot.I!;
        Step(2);
        var home = pilot.Here;
        // Post lets the flight begin inside a frame of the host, whereas a call straight from the
        // test would begin it between two frames.
        host.MainThread.Post(() => pilot.Fly(new Leg(pilot.Home, 0)));
        Step(2);
        Assert.Equal(home, pilot.Here);
    }

    [Theory]
    [InlineData(540, 960, true)]
    [InlineData(1280, 720, false)]
    public void LessonKeepsTheViewAtAMineOnlyWhereThatWasOutOfSight(int width, int height, bool stays)
    {
        host.Screen.Resize(width, height);
        var home = rig.Root.Position;
        Loan.Borrow(this);
        Mover.ShowInMiddle(new Vector3(-4.5f, 0, -38.5f), 1000);
        Step(20);
        var place = rig.Root.Position;
        // Must come before Return, because it decides whether the view goes back. From home the
        // narrow window does not show this mine, so the view stays there; the wide one does, so it
        // goes home.
        Loan.StayIfNeeded();
        Loan.Return(this);
        Step(100);
        Assert.Equal((stays ? place : home).X, rig.Root.Position.X, 0.01f);
    }

    [Fact]
    public void FlightTakesItsTimeAndReportsItsArrivalOnce()
    {
        var arrivals = 0;
        Mover.OnMoveToFinishedEvent.Add(() => arrivals++);
        var start = rig.Root.Position;
        // 30 units at a speed of 30 take one second, so after 25 frames, or 0.5 seconds, the root
        // is 15 units on its way.
        Mover.MoveTo(start + new Vector3(30, 0, 0), 30);
        Step(25);
        Assert.Equal(start.X + 15, rig.Root.Position.X, 0.1f);
        Step(50);
        Assert.Equal(1, arrivals);
        // A flight to where the view already is has no way to go, yet it must report its arrival
        // within one frame, or whoever waits for the event would wait forever.
        Mover.MoveTo(rig.Root.Position, 30);
        Step(1);
        Assert.Equal(2, arrivals);
    }

    [Fact]
    public void LandFollowsTheFingerAndStopsWithIt()
    {
        var under = GroundUnder(Centre);
        var drags = 0;
        Mover.Dragged.Add(() => drags++);
        Drag(Centre, new Vector2(200, 300), frames: 10);
        // The finger rests while the view catches up. Then the land first touched must lie below
        // the finger's new point.
        Step(30);
        Assert.True(Vector3.Distance(under, GroundUnder(new Vector2(200, 300))) < 0.5f);
        Assert.NotEqual(0, drags);

        host.Input.TouchUp(0);
        Step(1);
        var rest = rig.Root.Position;
        // No drift is allowed after the release: the position is compared exactly over 0.4
        // seconds.
        Step(20);
        Assert.Equal(rest, rig.Root.Position);
    }

    [Theory]
    [InlineData(-1, -1)]
    [InlineData(1, -1)]
    [InlineData(-1, 1)]
    [InlineData(1, 1)]
    public void NoDragShowsWhatLiesBeyondTheBounds(int right, int down)
    {
        // The drag runs through nearly the whole window: for right and down at 1 it goes from (20,
        // 30) to (520, 930).
        var reach = new Vector2(250 * right, 450 * down);

        for (var i = 0; i < 12; i++)
        {
            Drag(Centre - reach, Centre + reach, frames: 3);
            // Checked while the finger is still down, so the bounds must hold during the drag and
            // not only after a release.
            AssertInside();
            host.Input.TouchUp(0);
            Step(2);
        }

        // Dragging to the right brings the left side of the land into view, so the corner to check
        // is the one the finger came from.
        var corner = GroundUnder(new Vector2(right > 0 ? 0 : 540, down > 0 ? 0 : 960)) - CameraRig.Middle;
        Assert.Equal(Mover.MapBoundsHalfSize.X, MathF.Abs(corner.X), 1f);
        Assert.Equal(Mover.MapBoundsHalfSize.Y, MathF.Abs(corner.Z), 1f);
    }

    [Fact]
    public void PressAloneNeverMovesTheLand()
    {
        Mover.SetPosition(rig.Root.Position - new Vector3(200, 0, 0));
        // Read back instead of computed, since the bounds may have kept the view from going the
        // full 200 units.
        var place = rig.Root.Position;
        Drag(Centre, Centre, frames: 5);
        Assert.Equal(place, rig.Root.Position);
        host.Input.TouchUp(0);
    }

    /// <summary>Whoever closes a window that has shown a vehicle from near taps at once, while the view still draws back.</summary>
    [Fact]
    public void PressBelowAViewThatDrawsBackIsNoDrag()
    {
        CameraPilot.I!.Fly(Leg.Exactly(new Viewpoint(new Vector3(-40, 0, -39), Zoom.MinZoom / 2), 0, 10));
        Step(5);
        var size = Zoom.Size;
        CameraPilot.I.Land();
        // The finger keeps still, but the land below it shifts as the view draws back. That shift
        // must not count as a drag.
        host.Input.TouchDown(0, new Vector2(500, 200));
        Step(60);
        // Shows that the view did draw back meanwhile; without that the next check would be empty.
        Assert.True(Zoom.Size > 1.5f * size);
        Assert.False(Mover.WasMovedRecently);
        host.Input.TouchUp(0);
    }

    [Fact]
    public void LandNeverJumpsWhenThePlayerZoomsAtTheCoast()
    {
        Mover.ShowInMiddle(new Vector3(143.5f, 0, 31.5f), 1000);
        Step(20);
        host.Input.MoveMouse(Centre);

        // Zooms in by 3 and then out by 6, with the pointer in the middle. The root is compared
        // frame by frame, since a jump could be hidden between the two ends of a longer stretch.
        foreach (var turn in (float[])[3, -6])
        {
            host.Input.Scroll(turn);

            for (var frame = 0; frame < 60; frame++)
            {
                var before = rig.Root.Position;
                Step(1);
                Assert.True(Vector3.Distance(before, rig.Root.Position) < 4);
            }
        }
    }

    /// <summary>And the way back shows nothing beyond the map.</summary>
    [Fact]
    public void WheelKeepsWhatLiesBelowThePointer()
    {
        var place = new Vector2(0.3f, 0.6f);
        var before = GroundBelow();
        host.Input.MoveMouse(place * host.Screen.Size);
        host.Input.Scroll(3);
        Step(80);
        Assert.True(rig.Camera.Size < Zoom.MaxZoom - 10);
        Assert.Equal(0, Vector3.Distance(before, GroundBelow()), 0.1f);
        // Turns back further than the 3 before, so the zoom ends at its outer limit, where the
        // same land must again lie below the pointer.
        host.Input.Scroll(-9);
        Step(80);
        Assert.Equal(Zoom.MaxZoom, rig.Camera.Size);
        Assert.Equal(0, Vector3.Distance(before, GroundBelow()), 0.1f);

        Vector3 GroundBelow()
        {
            var ray = rig.Camera.RayThroughShare(place);
            return ray.At(-ray.Origin.Y / ray.Direction.Y);
        }
    }

    [Fact]
    public void WheelAndFingersZoomAndLockTapsForAMoment()
    {
        Assert.Equal(Zoom.MaxZoom, rig.Camera.Size);
        host.Input.MoveMouse(Centre);
        host.Input.Scroll(2);
        Step(1);
        Assert.True(Zoom.ZoomChangedRecently);
        Step(60);
        Assert.InRange(rig.Camera.Size, Zoom.MinZoom, Zoom.MaxZoom - 10);
        Assert.False(Zoom.ZoomChangedRecently);

        host.Input.TouchDown(0, new Vector2(240, 480));
        host.Input.TouchDown(1, new Vector2(300, 480));
        // This frame lets the zoom see both fingers 60 pixels apart before they spread to 540,
        // nine times as far.
        Step(1);
        host.Input.TouchMove(0, new Vector2(0, 480));
        host.Input.TouchMove(1, new Vector2(540, 480));
        Step(80);
        // While the fingers are down the zoom may pass MinZoom by MinZoomTravel. Once they lift it
        // returns to MinZoom exactly.
        Assert.Equal(Zoom.MinZoom - Zoom.MinZoomTravel, rig.Camera.Size, 0.01f);

        host.Input.TouchUp(0);
        host.Input.TouchUp(1);
        Step(60);
        Assert.Equal(Zoom.MinZoom, rig.Camera.Size);
        Zoom.ZoomTo(50, 5);
        Step(200);
        Assert.Equal(50, rig.Camera.Size);
    }

    [Fact]
    public void TapNeedsPressAndReleaseOnTheSameThingAndNoDrag()
    {
        host.Scene.Add(new SceneObject
        {
            new ComponentClickDetector3D
            {
                // Must match the layer that Tappable gives to the collider, or no tap would find
                // its target.
                DetectionLayers = ["Components"],
                InputDragInitSignal = new InputDragInitSignal(),
                InputDragSignal = new InputDragSignal(),
                InputDragReleaseSignal = new InputDragReleaseSignal(),
                InputInitDragSwitchSignal = new InputInitDragSwitchSignal(),
            },
        });
        var lorry = Tappable(GroundUnder(Centre));
        Tappable(GroundUnder(new Vector2(400, 480)));
        Tap(Centre, Centre);
        Assert.Equal(1, lorry.Taps);

        // Pressed on one target and released on the other, in both directions, so that neither end
        // alone can make a tap.
        Tap(Centre, new Vector2(400, 480));
        Tap(new Vector2(400, 480), Centre);
        Assert.Equal(1, lorry.Taps);

        // From one end of it to the other.
        Tap(Centre - new Vector2(20, 0), Centre + new Vector2(20, 0));
        Assert.Equal(2, lorry.Taps);

        // It drives on under the finger.
        host.Input.TouchDown(0, Centre);
        Step(1);
        // Moves the lorry by 10, beyond its collider's radius of 3, so that the release no longer
        // meets it. The tap counts because the finger itself kept still.
        lorry.SceneObject.Position += new Vector3(10, 0, 0);
        host.Input.TouchUp(0);
        Step(1);
        Assert.Equal(3, lorry.Taps);
        lorry.SceneObject.Position -= new Vector3(10, 0, 0);
        lorry.Interactable = false;
        Tap(Centre, Centre);
        Assert.Equal(3, lorry.Taps);

        // The land comes along with the finger, and so does all that stands on it.
        lorry.Interactable = true;
        Drag(Centre, new Vector2(200, 300), frames: 10);
        Step(30);
        host.Input.TouchUp(0);
        Step(2);
        Assert.Equal(3, lorry.Taps);
    }

    /// <summary>
    /// The press gets a frame of its own, but the move and the release fall into the same one, so
    /// the release is the first the game sees of the new point.
    /// </summary>
    private void Tap(Vector2 from, Vector2 to)
    {
        host.Input.TouchDown(0, from);
        Step(1);
        host.Input.TouchMove(0, to);
        host.Input.TouchUp(0);
        Step(2);
    }

    /// <summary>
    /// The view sits on the parent and the collider with its layer on the child, so a hit has to be
    /// traced upwards to reach the Target.
    /// </summary>
    private Target Tappable(Vector3 place)
    {
        var target = new Target();
        var body = new SceneObject { target, new SceneObject { new SphereCollider { Radius = 3 } } };
        body.Position = place;
        body.Children[0].Layer = "Components";
        host.Scene.Add(body);
        return target;
    }

    /// <summary>
    /// Leaves the finger down, so the caller has to lift it. The steps run from 1 to frames, so the
    /// last move lands exactly on the end; the cast keeps the share from being cut to zero by
    /// whole-number division.
    /// </summary>
    private void Drag(Vector2 from, Vector2 to, int frames)
    {
        host.Input.TouchDown(0, from);
        Step(1);

        for (var i = 1; i <= frames; i++)
        {
            host.Input.TouchMove(0, Vector2.Lerp(from, to, i / (float)frames));
            Step(1);
        }
    }

    /// <summary>
    /// Compares the ground below two opposite corners of the screen with the bounds around the
    /// map's middle, allowing 0.1 for rounding.
    /// </summary>
    private void AssertInside()
    {
        var low = GroundUnder(Vector2.Zero) - CameraRig.Middle;
        var high = GroundUnder(host.Screen.Size) - CameraRig.Middle;
        var (x, z) = (Mover.MapBoundsHalfSize.X + 0.1f, Mover.MapBoundsHalfSize.Y + 0.1f);
        Assert.True(low.X > -x && high.X < x && low.Z > -z && high.Z < z, $"{low} to {high}");
    }

    /// <summary>
    /// Follows the ray to height zero: from a height of 50 with a downward part of -0.5 it takes
    /// 100 lengths. A level ray would divide by zero.
    /// </summary>
    private Vector3 GroundUnder(Vector2 point)
    {
        var ray = rig.Camera.RayThrough(point);
        return ray.At(-ray.Origin.Y / ray.Direction.Y);
    }

    /// <summary>
    /// One frame is 0.02 seconds, so 50 of them make a second.
    /// </summary>
    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            host.Step(0.02);
        }
    }

    /// <summary>
    /// Stands for anything that can be tapped and counts the taps that reach it.
    /// </summary>
    private sealed class Target : Component, IComponentView
    {
        public int Taps { get; private set; }

        public bool Interactable { get; set; } = true;

        public Vector3 Position => SceneObject.WorldPosition;

        public void OnTap() => Taps++;
    }
}
