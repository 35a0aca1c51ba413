using System.Numerics;
using Engine.Log;
using Engine.Scene;
using Engine.Time;

namespace EngineTests;

public sealed class SceneTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly List<string> calls = [];

    public void Dispose() => test.Dispose();

    [Fact]
    public void TreeIsInjectedThenWakesThenStartsThenUpdates()
    {
        test.Host.Scene.Joining += component => calls.Add($"inject {component.SceneObject.Name}");
        test.Host.Scene.Add(new SceneObject("a") { new Recorder(calls), new SceneObject("b") { new Recorder(calls) } });
        Assert.Equal(["inject a", "inject b", "wake a", "wake b"], calls);

        calls.Clear();
        test.Step();
        Assert.Equal(["start a", "start b", "fixed a", "fixed b", "update a", "update b", "late a", "late b"], calls);
    }

    [Fact]
    public void InactiveObjectWakesWhenFirstSwitchedOn()
    {
        var sleeper = new SceneObject("a") { new Recorder(calls) };
        sleeper.Active = false;
        test.Host.Scene.Add(sleeper);
        test.Step();
        Assert.Empty(calls);

        sleeper.Active = true;
        sleeper.Active = false;
        sleeper.Active = true;
        Assert.Equal(["wake a"], calls);
    }

    [Fact]
    public void DestroyedObjectIsMissingAtOnceAndTakesItsLeaveAtTheEndOfTheFrame()
    {
        var child = new SceneObject("b") { new Recorder(calls) };
        var parent = new SceneObject("a") { child };
        test.Host.Scene.Add(parent);
        var routine = child.Get<Recorder>()!.StartRoutine(Forever());
        calls.Clear();

        parent.Destroy();
        parent.DestroyChildren();
        Assert.True(child.IsDestroyed);
        Assert.False(routine.IsRunning);
        Assert.Null(test.Host.Scene.First<Recorder>());
        Assert.Empty(calls);

        test.Step();
        Assert.Equal(["destroyed b"], calls);
    }

    [Fact]
    public void ObjectsAreFoundByTheirTypeAsComponentsAre()
    {
        var (lamp, recorder) = (new Lamp(), new Recorder(calls));
        var house = new SceneObject("house") { new SceneObject("roof") { lamp } };
        lamp.Add(recorder);
        test.Host.Scene.Add(house);

        Assert.Same(lamp, test.Host.Scene.First<Lamp>());
        Assert.Same(lamp, recorder.SceneObject.GetAbove<Lamp>());
        Assert.Equal([lamp], house.GetAllBelow<Lamp>());
    }

    /// <summary>A button that is held lets go when its window closes, and whoever hears of that may change the window.</summary>
    [Fact]
    public void DestroyedTreeMayChangeWhileItGoes()
    {
        var (victim, part) = (new SceneObject("victim") { new Recorder(calls) }, new Recorder(calls));
        var window = new SceneObject("window");
        window.Add(new SceneObject("button")
        {
            new Parting(() =>
            {
                victim.Destroy();
                part.Destroy();
                window.Add(new SceneObject("late comer") { new Recorder(calls) });
            }),
            part,
            new Recorder(calls),
        });
        window.Add(victim);
        window.Add(new SceneObject("last") { new Recorder(calls) });
        test.Host.Scene.Add(window);
        calls.Clear();
        window.Destroy();
        test.Step();
        Assert.Empty(test.Host.Scene.Roots);
        Assert.Equal(
            ["destroyed button", "destroyed button", "destroyed last", "destroyed late comer", "destroyed victim", "wake late comer"],
            calls.Order());
    }

    /// <summary>Whoever is gone before his turn must not let another one be passed over.</summary>
    [Fact]
    public void AllAreSwitchedOffThoughSomeLeaveMeanwhile()
    {
        var (first, part) = (new SceneObject("first"), new Recorder(calls));
        var (last, lastPart) = (new Recorder(calls), new Recorder(calls));
        var page = new SceneObject("page")
        {
            part,
            new Parting(part.Destroy),
            lastPart,
            first,
            new SceneObject("leaver") { new Parting(first.Destroy) },
            new SceneObject("last") { last },
        };
        test.Host.Scene.Add(page);
        page.Active = false;
        Assert.False(last.IsRunning || lastPart.IsRunning);
    }

    [Fact]
    public void FailureOfOneComponentIsLoggedWithItsNameAndStopsNothingElse()
    {
        test.Host.Scene.Add(new SceneObject("bad") { new Failing() });
        test.Host.Scene.Add(new SceneObject("good") { new Recorder(calls) });
        test.Step();
        Assert.Contains("update good", calls);
        var error = Assert.Single(test.Lines, line => line.Level == LogLevel.Error);
        Assert.Contains("Failing on \"bad\" failed to update", error.Text);
    }

    [Fact]
    public void LeavingIsToldOnceThoughTheGameWasMinimisedBefore()
    {
        test.Host.Scene.Add(new SceneObject("a") { new Leaver(calls) });
        test.Host.PutAside();
        test.Host.Quit();
        Assert.Equal(["pause True", "quit"], calls);
    }

    [Fact]
    public void ComponentsMayComeAndGoDuringUpdates()
    {
        var victim = new SceneObject("victim") { new Recorder(calls) };
        test.Host.Scene.Add(new SceneObject("actor")
        {
            new Acting(() =>
            {
                victim.Destroy();
                test.Host.Scene.Add(new SceneObject("late comer") { new Recorder(calls) });
            }),
        });
        test.Host.Scene.Add(victim);
        test.Step();
        Assert.DoesNotContain("update victim", calls);
        Assert.DoesNotContain("update late comer", calls);
        test.Step();
        Assert.Contains("update late comer", calls);
    }

    [Fact]
    public void WhoeverGoesThroughAllOfAKindMayAddMore()
    {
        test.Host.Scene.Add(new SceneObject("a") { new Recorder(calls) });
        test.Host.Scene.Add(new SceneObject("b") { new Recorder(calls) });

        foreach (var recorder in test.Host.Scene.AllRunning<Recorder>())
        {
            test.Host.Scene.Add(new SceneObject($"{recorder.SceneObject.Name} again") { new Recorder(calls) });
        }

        Assert.Equal(
            ["a", "b", "a again", "b again"],
            test.Host.Scene.AllRunning<Recorder>().Select(static recorder => recorder.SceneObject.Name));
    }

    [Fact]
    public void PlaceFollowsTheParentAndCanBeKeptWhenItChanges()
    {
        var lorry = new SceneObject("lorry") { Position = new Vector3(10, 0, 0), Yaw = 90, Scale = new Vector3(2) };
        var cargo = new SceneObject("cargo") { Position = new Vector3(0, 1, 3) };
        lorry.Add(cargo);
        test.Host.Scene.Add(lorry);
        AssertNear(new Vector3(16, 2, 0), cargo.WorldPosition);

        lorry.Position = Vector3.Zero;
        AssertNear(new Vector3(6, 2, 0), cargo.WorldPosition);

        cargo.MoveTo(null, keepPlace: true);
        AssertNear(new Vector3(6, 2, 0), cargo.Position);
        Assert.Equal(90, cargo.Yaw, 0.01);
    }

    [Theory]
    [InlineData(-62)]
    [InlineData(170)]
    public void AngleAboutOneAxisCanBeReadAgain(float degrees)
    {
        Assert.Equal(degrees, new SceneObject("head") { Pitch = degrees }.Pitch, 0.01);
        Assert.Equal(degrees, new SceneObject("picture") { Roll = degrees }.Roll, 0.01);
        AssertNear(-Vector3.UnitY, new SceneObject("nodding") { Pitch = 90 }.Forward);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, got {actual}");

    private static IEnumerator<Wait> Forever()
    {
        while (true)
        {
            yield return Wait.NextFrame;
        }
    }

    private sealed class Recorder(List<string> calls) : Component, IUpdate, ILateUpdate, IFixedUpdate
    {
        public void Update() => Record("update");

        public void LateUpdate() => Record("late");

        public void FixedUpdate() => Record("fixed");

        protected override void Wake() => Record("wake");

        protected override void Start() => Record("start");

        protected override void Destroyed() => Record("destroyed");

        private void Record(string call) => calls.Add($"{call} {SceneObject.Name}");
    }

    private sealed class Failing : Component, IUpdate
    {
        public void Update() => throw new InvalidOperationException("on purpose");
    }

    private sealed class Lamp : SceneObject;

    private sealed class Acting(Action act) : Component, IUpdate
    {
        private bool done;

        public void Update()
        {
            if (!done)
            {
                done = true;
                act();
            }
        }
    }

    private sealed class Parting(Action act) : Component
    {
        protected override void SwitchedOff() => act();
    }

    private sealed class Leaver(List<string> calls) : Component, IPauseHandler, IQuitHandler
    {
        public void PauseChanged(bool paused) => calls.Add($"pause {paused}");

        public void Quitting() => calls.Add("quit");
    }
}
