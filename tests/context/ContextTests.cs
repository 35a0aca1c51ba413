using Contexts;
using Contexts.Commands;
using Contexts.Injection;
using Contexts.Signals;
using Contexts.Views;
using Engine;
using Engine.Events;
using Engine.Scene;
using EngineTests;

namespace ContextTests;

public sealed class ContextTests : IDisposable
{
    private static readonly PerHost<List<string>> Calls = new(() => []);

    private readonly TestHost test = new();
    private readonly TestContext context;

    public ContextTests() => context = new TestContext();

    public void Dispose()
    {
        context.Dispose();
        test.Dispose();
    }

    [Fact]
    public void KeysOfOneRowShareOneObjectEvenWhenObjectsNeedEachOther()
    {
        var service = context.Injector.Get<IService>();
        Assert.Same(service, context.Injector.Get<Service>());
        Assert.Same(service, context.Injector.Get<Friend>().Service);
        Assert.Equal(["base", "derived"], ((Service)service).Steps);
    }

    [Fact]
    public void MissingBindingFailsOnlyWhenAskedForAndSaysWhoAsked()
    {
        var error = Assert.Throws<InvalidOperationException>(context.Injector.Make<Hopeless>);
        Assert.Contains("Hopeless asks for ContextTests", error.Message);
    }

    [Fact]
    public void TwoWhoseConstructorsNeedEachOtherAreNamed()
    {
        var error = Assert.Throws<InvalidOperationException>(context.Injector.Get<Hen>);
        Assert.Contains("Egg and Hen need each other", error.Message);
    }

    [Fact]
    public void WhatWouldSilentlyReplaceOrHideAnotherIsRefusedByName()
    {
        AssertRefused("Friend", () => context.Injector.Bind<Friend>());
        AssertRefused("IService", () => context.Injector.Bind<Hopeless, IService>());
        AssertRefused("Go", () => context.Map.On<Go>());
        AssertRefused("Twins", () => context.Map.On<Twins>());
        AssertRefused("Sign", () => context.Views.Bind<Sign, SignMediator>());
        Assert.NotNull(context.Injector.Get<Friend>().Service);

        static void AssertRefused(string name, Action map) =>
            Assert.Contains(name, Assert.ThrowsAny<Exception>(map).Message);
    }

    [Fact]
    public void SequenceWaitsForReleaseAndStopsAtFailure()
    {
        var signal = context.Injector.Get<Go>();
        signal.Add(text => Calls.Value.Add($"listener {text}"));
        signal.Dispatch("x");
        Assert.Equal(["listener x", "hold x"], Calls.Value);

        Calls.Value.Clear();
        Holding.Last!.Release();
        Assert.Equal(["plain", "failing", "given up"], Calls.Value);
    }

    [Fact]
    public void CommandThatThrowsEndsTheSequenceAndIsNamedInTheLog()
    {
        context.Injector.Get<Stumble>().Dispatch();
        Assert.Equal(["broken"], Calls.Value);
        Assert.Contains("Throwing failed", Assert.Single(test.Lines).Text);
    }

    [Fact]
    public void MediatorAndWhatAViewFollowsEndWithIt()
    {
        var view = new Sign();
        var sign = new SceneObject("sign") { view };
        test.Host.Scene.Add(sign);
        Assert.Equal(["register sign", "wake"], Calls.Value);

        var news = new Event<string>();
        view.Follow(news, Calls.Value.Add);
        news.Raise("heard");
        Assert.Equal("heard", Calls.Value[^1]);

        sign.Destroy();
        test.Host.Step(0.02);
        Assert.Equal(("remove", 0), (Calls.Value[^1], news.Count));
    }

    [Fact]
    public void MediatorThatFailsAtItsEndIsNamedAndHoldsUpNobody()
    {
        var view = new Sign();
        var sign = new SceneObject("sign") { view };
        test.Host.Scene.Add(new SceneObject("old") { new BrokenSign() });
        test.Host.Scene.Add(sign);
        var news = new Event<string>();
        view.Follow(news, Calls.Value.Add);
        test.Host.Scene.Clear();
        Assert.Equal(("remove", 0), (Calls.Value[^1], news.Count));
        Assert.Contains("BrokenSignMediator.OnRemove", Assert.Single(test.Lines).Text);
    }

    private interface IService;

    private abstract class ServiceBase
    {
        public List<string> Steps { get; } = [];

        [PostConstruct]
        public void Begin() => Steps.Add("base");
    }

    private sealed class Service : ServiceBase, IService
    {
        [Inject] public Friend Friend { get; set; } = null!;

        [PostConstruct]
        public void BeginToo() => Steps.Add("derived");
    }

    private sealed class Friend
    {
        [Inject] public IService Service { get; set; } = null!;
    }

    private sealed class Hopeless(ContextTests missing)
    {
        public ContextTests Missing => missing;
    }

    private sealed class Hen(Egg egg)
    {
        public Egg Egg => egg;
    }

    private sealed class Egg(Hen hen)
    {
        public Hen Hen => hen;
    }

    private sealed class Go : Signal<string>;

    private sealed class Stumble : Signal;

    private sealed class Twins : Signal<string, string>;

    private sealed class Holding(string text) : Command
    {
        public static Holding? Last { get; private set; }

        public override void Execute()
        {
            Last = this;
            Calls.Value.Add($"hold {text}");
            Retain();
        }
    }

    private sealed class Plain : Command
    {
        public override void Execute() => Calls.Value.Add("plain");
    }

    private sealed class Failing : Command
    {
        public override void Execute()
        {
            Calls.Value.Add("failing");
            Fail();
        }
    }

    private sealed class Throwing : Command
    {
        public override void Execute() => throw new InvalidOperationException("on purpose");
    }

    private sealed class Sign : View
    {
        protected override void Wake() => Calls.Value.Add("wake");
    }

    private sealed class SignMediator : Mediator<Sign>
    {
        public override void OnRegister() => Calls.Value.Add($"register {View.SceneObject.Name}");

        public override void OnRemove() => Calls.Value.Add("remove");
    }

    private sealed class BrokenSign : View;

    private sealed class BrokenSignMediator : Mediator<BrokenSign>
    {
        public override void OnRemove() => throw new InvalidOperationException("on purpose");
    }

    private sealed class TestContext : Context
    {
        public TestContext()
            : base(new SceneObject("root"))
        {
            Injector.Bind<Service, IService>();
            Injector.Bind<Friend>();
            Injector.Bind<Hen>();
            Injector.Bind<Egg>();
            Mediators.Bind<Sign, SignMediator>();
            Mediators.Bind<BrokenSign, BrokenSignMediator>();
            Commands.On<Go>().Otherwise(GiveUp).Do<Holding>().Do<Plain>().Do<Failing>().Do<Plain>();
            Commands.On<Stumble>().Otherwise(GiveUp).Do<Throwing>().Do<Plain>();

            static void GiveUp(Exception? reason) => Calls.Value.Add(reason == null ? "given up" : "broken");
        }

        public CommandTable Map => Commands;

        public MediatorTable Views => Mediators;
    }
}
