using Engine.Contacts;
using Engine.Events;
using Engine.Log;
using Engine.Motion;
using Engine.Scene;

namespace EngineTests;

/// <summary>Whatever is called fails alone: the log names it, and everybody else goes on.</summary>
public sealed class FailureTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly List<string> calls = [];

    public void Dispose() => test.Dispose();

    [Fact]
    public void ListenerOfAnEvent()
    {
        var news = new Event<string>();
        news.Add(Fail);
        news.Add(_ => throw new InvalidOperationException("on purpose"));
        news.Add(calls.Add);
        news.Raise("heard");
        Assert.Equal(["heard"], calls);
        AssertNamed("FailureTests.Fail failed", "FailureTests.ListenerOfAnEvent failed");
    }

    [Fact]
    public void EndOfAnAnimation()
    {
        var thing = new SceneObject("thing");
        test.Host.Scene.Add(thing);
        thing.Sequence()
            .Then(() => Fail(""))
            .Wait(0.1)
            .Then(() => calls.Add("next part"))
            .Then(() => calls.Add("end"));
        test.Step(10);
        Assert.Equal(["next part", "end"], calls);
        AssertNamed("FailureTests.EndOfAnAnimation failed");
    }

    [Fact]
    public void EndOfAFrame()
    {
        test.Host.FrameEnded.Add(() => Fail(""));
        test.Host.FrameEnded.Add(() => calls.Add("kept"));
        test.Step();
        Assert.Equal(["kept"], calls);
        AssertNamed("FailureTests.EndOfAFrame failed");
    }

    [Fact]
    public void WhoeverHearsThatAComponentIsGone()
    {
        test.Host.Scene.Left += _ => Fail("");
        test.Host.Scene.Add(new SceneObject("first") { new Farewell(calls) });
        test.Host.Scene.Add(new SceneObject("second") { new Farewell(calls) });
        test.Host.Scene.Clear();
        Assert.Equal(["second", "first"], calls);
        AssertNamed("Farewell on \"second\" failed", "Farewell on \"first\" failed");
    }

    [Fact]
    public void TriggerThatIsTouched()
    {
        test.Host.Scene.Add(new SceneObject("bad") { new BoxCollider { IsTrigger = true }, new Touchy(Fail) });
        test.Host.Scene.Add(new SceneObject("good") { new BoxCollider { IsTrigger = true }, new Touchy(calls.Add) });
        test.Step();
        Assert.Equal(["touched"], calls);
        AssertNamed("Touchy on \"bad\" failed");
    }

    private static void Fail(string text) => throw new InvalidOperationException("on purpose");

    private void AssertNamed(params string[] names) => Assert.Equal(
        names,
        test.Lines.Where(line => line.Level == LogLevel.Error)
            .Select(line => names.FirstOrDefault(name => line.Text.StartsWith(name)) ?? line.Text));

    private sealed class Farewell(List<string> calls) : Component
    {
        protected override void Destroyed() => calls.Add(SceneObject.Name);
    }

    private sealed class Touchy(Action<string> answer) : Component, IContactEnter
    {
        public void ContactEntered(Collider other) => answer("touched");
    }
}
