using System.Numerics;
using Engine.Log;
using Engine.Motion;
using Engine.Scene;
using Engine.Time;

namespace EngineTests;

public sealed class AnimationTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly List<string> calls = [];
    private readonly SceneObject card = new("card");

    public AnimationTests() => test.Host.Scene.Add(card);

    public void Dispose() => test.Dispose();

    [Fact]
    public void ValueWaitsMovesAndCallsBackOnce()
    {
        card.AnimateScale(3).From(Vector3.Zero).After(0.1).Over(0.2).With(Ease.Linear).Then(() => calls.Add("done"));
        Assert.Equal(0, card.Scale.X);
        test.Step(5);
        Assert.Equal(0, card.Scale.X);
        test.Step(5);
        Assert.Equal(1.5f, card.Scale.X, 0.001f);
        test.Step(5);
        Assert.Equal(3, card.Scale.X);
        test.Step(5);
        Assert.Equal(["done"], calls);
        Assert.False(card.IsAnimated());
    }

    [Theory]
    [MemberData(nameof(Eases))]
    public void EveryEaseBeginsAndEndsWhereItShall(Ease ease)
    {
        Assert.Equal(0, ease.At(0), 0.001f);
        Assert.Equal(ease == Ease.Punch ? 0 : 1, ease.At(1), 0.001f);
        var drawsBack = Enumerable.Range(0, 100).Any(i => ease.At(i / 100f) < -0.01f);
        Assert.Equal(ease is Ease.InBack or Ease.Punch, drawsBack);
    }

    public static TheoryData<Ease> Eases => new(Enum.GetValues<Ease>());

    [Fact]
    public void RoundsGoAgainOrBack()
    {
        var again = Child("again");
        var back = Child("back");
        var end = new Vector3(1, 0, 0);
        again.AnimatePosition(end).Over(0.2).With(Ease.Linear).Repeat();
        back.AnimatePosition(end).Over(0.2).With(Ease.Linear).BackAndForth();
        test.Step(13);
        Assert.Equal(0.3f, again.Position.X, 0.001f);
        Assert.Equal(0.7f, back.Position.X, 0.001f);
    }

    [Fact]
    public void TurnGoesAnyNumberOfTimesAround()
    {
        card.AnimateTurn(Vector3.UnitY, 720 + 90).Over(1).With(Ease.Linear);
        test.Step(10);
        Assert.Equal(162, card.Yaw, 0.01f);
        test.Step(40);
        Assert.Equal(90, card.Yaw, 0.01f);
    }

    [Fact]
    public void LastAnimationOfAValueWinsAndTheFirstStillCallsBack()
    {
        card.AnimateScale(5).Over(0.4).Then(() => calls.Add("first"));
        card.AnimateScale(0).After(0.1).Over(0.1).Then(() => calls.Add("second"));
        test.Step(5);
        Assert.True(card.Scale.X > 2);
        test.Step(30);
        Assert.Equal(0, card.Scale.X);
        Assert.Equal(["second", "first"], calls);
    }

    [Fact]
    public void SequencePlaysPartsAfterOneAnotherAndSideBySide()
    {
        var end = new Vector3(1, 0, 0);
        card.Sequence()
            .Then(card.AnimatePosition(end).Over(0.1).With(Ease.Linear))
            .And(card.AnimateScale(2).Over(0.2).With(Ease.Linear))
            .Then(() => calls.Add("landed"))
            .Wait(0.1)
            .Then(card.AnimatePosition(Vector3.Zero).Over(0.1).With(Ease.Linear))
            .Then(() => calls.Add("home"))
            .Repeat(2);

        test.Step(5);
        Assert.Equal((1, 1.5f), (card.Position.X, card.Scale.X));
        test.Step(5);
        Assert.Equal(["landed"], calls);
        test.Step(5);
        Assert.Equal(1, card.Position.X);
        test.Step(5);
        Assert.Equal(["landed", "home"], calls);
        Assert.Equal(0, card.Position.X, 0.001f);
        test.Step(seconds: 0.3);
        test.Step(seconds: 0.3);
        Assert.Equal(["landed", "home", "landed", "home"], calls);
        Assert.False(card.IsAnimated());
    }

    [Fact]
    public void SequenceWithinARepeatedOnePlaysInEachRound()
    {
        var knock = card.Sequence().Then(() => calls.Add("knock")).Wait(0.1).Then(() => calls.Add("again"));
        card.Sequence().Then(knock).Wait(0.1).Repeat(2);
        test.Step(22);
        Assert.Equal(["knock", "again", "knock", "again"], calls);
    }

    [Fact]
    public void AnimationsOfAnObjectAreStoppedOrCompletedTogether()
    {
        var other = Child("other");
        card.AnimateScale(2).Over(0.1).Then(() => calls.Add("card"));
        other.AnimateScale(2).Over(0.1).Then(() => calls.Add("other"));

        card.StopAnimations();
        Assert.Equal((false, true), (card.IsAnimated(), other.IsAnimated()));
        other.StopAnimations(complete: true);
        test.Step(20);
        Assert.Equal((1, 2), (card.Scale.X, other.Scale.X));
        Assert.Equal(["other"], calls);
    }

    [Fact]
    public void AnimationEndsSilentlyWithItsDestroyedTarget()
    {
        card.AnimateScale(2).Over(0.1).Then(() => calls.Add("done"));
        var paused = card.AnimatePosition(Vector3.One);
        paused.IsPaused = true;
        test.Step();
        card.Destroy();
        test.Step(20);
        Assert.Empty(calls);
        Assert.True(paused.IsOver);
    }

    [Fact]
    public void SpeedAndClockOfEachAnimationCount()
    {
        var slow = Child("slow").AnimatePosition(Vector3.One).Over(1);
        var real = Child("real").AnimatePosition(Vector3.One).Over(1).Unscaled();
        var physical = Child("fixed").AnimatePosition(Vector3.One).Over(1).By(AnimationClock.Fixed);
        test.Host.Clock.Scale = 0.5f;
        test.Step(10);
        slow.Speed = 3;
        test.Step(10);
        Assert.Equal((0.4, 0.4, 0.2), (Round(slow.Time), Round(real.Time), Round(physical.Time)));

        static double Round(double time) => Math.Round(time, 4);
    }

    [Fact]
    public void FailureEndsOnlyItsOwnAnimation()
    {
        card.AnimateScale(2).Over(0.1).Then(() => throw new InvalidOperationException("on purpose"));
        card.AnimatePosition(Vector3.One).Over(0.1);
        test.Step(6);
        Assert.Equal(Vector3.One, card.Position);
        Assert.Single(test.Lines, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void RoutineWaitsForAnAnimation()
    {
        test.Host.Routines.Start(Steps());
        test.Step(4);
        Assert.Empty(calls);
        test.Step();
        Assert.Equal(["shown"], calls);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(card.AnimateScale(2).Over(0.1));
            calls.Add("shown");
        }
    }

    private SceneObject Child(string name)
    {
        var child = new SceneObject(name);
        card.Add(child);
        return child;
    }
}
