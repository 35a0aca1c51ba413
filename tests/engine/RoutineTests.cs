using Engine.Log;
using Engine.Scene;
using Engine.Time;

namespace EngineTests;

public sealed class RoutineTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly List<string> steps = [];

    public void Dispose() => test.Dispose();

    [Fact]
    public void WaitsLastAsLongAsTheySay()
    {
        test.Host.Clock.Scale = 0.5f;
        Run("frame", Wait.NextFrame);
        Run("end", Wait.EndOfFrame);
        Run("seconds", Wait.Seconds(0.1));
        Run("real seconds", Wait.RealSeconds(0.1));
        Run("condition", Wait.Until(() => test.Host.Clock.Frame >= 3));
        Run("seconds unless", Wait.Seconds(9, unless: () => test.Host.Clock.Frame >= 4));
        Run("seconds at most", Wait.Seconds(0.1, unless: static () => false));
        Assert.Equal(7, steps.Count(step => step.EndsWith("begins")));
        steps.Clear();

        test.Step();
        Assert.Equal(["frame", "end"], steps);
        test.Step(9);
        Assert.Equal(["frame", "end", "condition", "seconds unless", "real seconds", "seconds", "seconds at most"], steps);
    }

    [Fact]
    public void RoutineCanStopItselfAndFailuresEndOnlyTheirOwn()
    {
        Routine? self = null;
        self = test.Host.Routines.Start(StopSelf());
        test.Host.Routines.Start(Fail());
        Run("other", Wait.NextFrame);
        test.Step(2);
        Assert.False(self.IsRunning);
        Assert.DoesNotContain("after stop", steps);
        Assert.Contains("other", steps);
        Assert.Single(test.Lines, line => line.Level == LogLevel.Error);

        IEnumerator<Wait> StopSelf()
        {
            yield return Wait.NextFrame;
            self!.Stop();
            yield return Wait.NextFrame;
            steps.Add("after stop");
        }

        IEnumerator<Wait> Fail()
        {
            yield return Wait.NextFrame;
            throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void RoutineEndsWithItsOwnerAlsoWhenItsFirstStepDestroysIt()
    {
        var owner = new Owner();
        test.Host.Scene.Add(new SceneObject("owner") { owner });
        var routine = owner.StartRoutine(DestroyOwner());
        Assert.False(routine.IsRunning);
        Assert.False(owner.StartRoutine(DestroyOwner()).IsRunning);
        test.Step(2);
        Assert.Equal(["first step"], steps);

        IEnumerator<Wait> DestroyOwner()
        {
            steps.Add("first step");
            owner.SceneObject.Destroy();
            yield return Wait.NextFrame;
            steps.Add("second step");
        }
    }

    [Fact]
    public async Task BackgroundWorkComesBackOnTheMainThread()
    {
        var main = Environment.CurrentManagedThreadId;
        var background = new ThreadBackground();
        var resumedOn = 0;
        var work = Work();

        // A busy machine may take its time.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                test.Step();
                return work.IsCompleted;
            },
            TimeSpan.FromSeconds(20)));
        Assert.Equal(main, resumedOn);
        await work;

        async Task Work()
        {
            var other = await background.Run(() => Environment.CurrentManagedThreadId);
            Assert.NotEqual(main, other);
            resumedOn = Environment.CurrentManagedThreadId;
        }
    }

    private sealed class Owner : Component;

    private void Run(string name, Wait wait)
    {
        test.Host.Routines.Start(Steps());

        IEnumerator<Wait> Steps()
        {
            steps.Add($"{name} begins");
            yield return wait;
            steps.Add(name);
        }
    }
}
