using Engine;
using Engine.Canvas;
using Engine.Events;
using Engine.Input;
using Shaftwell.Cheats;
using Shaftwell.Ui;
using static Shaftwell.Cheats.CheatMethodTypes;

namespace GameTests.Cheats;

/// <summary>The cheat screen with a page that has one of everything, and a finger that taps on it.</summary>
public sealed class CheatScreenTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly CheatService cheats = new();
    private readonly CheatScreenView screen = new();
    private readonly ExamplePage page = new();

    public CheatScreenTests()
    {
        game.Host.Screen.Resize(540, 960);
        cheats.Register(page);
        game.Host.Scene.Add(screen);
        screen.Initialize(cheats.CheatGroupsRegister, cheats.QuickAccessRegister, new DefaultCheatViewActivator(), isShown: true);
        game.Play(8);
    }

    private IEnumerable<string> Texts => screen.Texts();

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhatIsTypedIsWhatTheMethodGets()
    {
        game.Tap("Example");
        var fields = game.Host.Scene.All<CheatInputView>().Take(3).ToList();
        var apply = fields[0].Parent!.Children.OfType<CandyButton>().Single();
        game.Tap(apply);
        Assert.Null(page.Typed);

        Type(fields[0], "1x2", Key.Left, "3", Key.End, Key.Erase, "4");
        Type(fields[1], "-.5");
        game.Tap(apply);
        Assert.Equal((134, -0.5, ""), page.Typed);

        // Half a number is none.
        fields[1].Text = "-";
        game.Tap(apply);
        Assert.Equal((134, -0.5, ""), page.Typed);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void SwitchFollowsItsStateAndLetsGoWithItsView()
    {
        game.Tap("Example");
        var toggle = game.Host.Scene.All<ToggleView>().First(static toggle => toggle.IsActive);
        game.Tap(toggle);
        Assert.True(page.IsOn && toggle.IsOn);
        Assert.Contains("Beware", Texts);
        page.IsOn = false;
        page.Changed.Raise();
        Assert.False(toggle.IsOn);
        Assert.DoesNotContain("Beware", Texts);
        Assert.NotEqual(0, page.Changed.Count);

        screen.Destroy();
        game.Host.Step(0.05);
        Assert.Equal(0, page.Changed.Count);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void EnumeratorRepeatsItsEntriesForEachValue()
    {
        var enumerator = cheats.CheatsRegister.Values.Single().Single(static entry => entry.MethodType == Enumerator);
        Assert.Equal(
            [("a", 0), ("Rename", 0), ("b", 1), ("Rename", 1), ("{0}", 0), ("Rename", 0)],
            enumerator.Dependencies.Select(static entry => (entry.Name, entry.Link!.LinkId)));
        enumerator.Dependencies[3].Execute("c");
        Assert.Equal("b to c", page.Renamed);
    }

    [Fact]
    public void ScreenOpensAfterASecondAndLeadsToItsPagesAndBack()
    {
        Assert.Equal(["Quick Access", "First", "Switch"], Texts.SkipWhile(static text => text != "Quick Access").Take(3));
        screen.Hide();
        Hold(0.9);
        Hold(0.9);
        Assert.False(screen.IsShown);
        Hold(1.2);
        Assert.True(screen.IsShown);
        game.Tap("Example");
        Assert.DoesNotContain("Quick Access", Texts);
        game.Tap(game.Host.Scene.All<RoundButton>().Single(static button => button.Icon == Icons.ArrowLeft));
        Assert.Contains("Quick Access", Texts);
    }

    [Theory]
    [InlineData("#FF0000", "white", 1, 0, 0)]
    [InlineData("no colour", "white", 1, 0, 1)]
    public void SchemeTakesColoursAsWebPagesWriteThem(string primary, string secondary, float red, float green, float blue) =>
        Assert.Equal(
            new CheatColorSchemeSettings(new Colour(red, green, blue), Colour.White),
            new CheatColorScheme(primary, secondary).Resolve());

    private void Hold(double seconds)
    {
        game.Host.Input.Press(Key.MouseRight);
        game.Play(seconds);
        game.Host.Input.Release(Key.MouseRight);
        game.Play(0.1);
    }

    private void Type(Element field, params object[] strokes)
    {
        game.Tap(field.Children.OfType<Graphic>().Last());

        foreach (var stroke in strokes)
        {
            if (stroke is Key key)
            {
                game.Host.Input.Press(key);
                game.Host.Input.Release(key);
            }
            else
            {
                foreach (var letter in (string)stroke)
                {
                    game.Host.Input.Type(letter);
                }
            }

            game.Play(0.1);
        }
    }

    [CheatClass("Example")]
    private sealed class ExamplePage
    {
        public Event Changed { get; } = new();

        public bool IsOn { get; set; }

        public (int, double, string)? Typed { get; private set; }

        public string? Renamed { get; private set; }

        [First, CheatMethod("do", "Do", Operation), CheatSortingOrder(1)]
        public void Do(int whole, double broken, string text) => Typed = (whole, broken, text);

        [First, CheatMethod("switch", "Switch", CheatMethodTypes.Toggle), CheatQuickAccess, CheatDependencies("get", "listen")]
        public void Flip()
        {
            IsOn = !IsOn;
            Changed.Raise();
        }

        [First, CheatMethod("get", "", DataGetter), HideCheatView]
        public bool Get() => IsOn;

        [First, CheatMethod("listen", "", Listener)]
        public void Listen(Action callback, bool isOn)
        {
            if (isOn)
            {
                Changed.Add(callback);
            }
            else
            {
                Changed.Remove(callback);
            }
        }

        [First, CheatMethod("say", "", CheatMethodTypes.Message), CheatDependencies("listen")]
        public CheatMessageData Say() => new(IsOn ? CheatMessageTypes.Warning : CheatMessageTypes.None, "Beware");

        [Second, CheatMethod("values", "", Enumerator), CheatDependencies("value", "rename")]
        public IEnumerable<string> Values() => ["a", "b"];

        [Second, CheatMethod("value", "{0}", DataGetter), HideCheatView, LinkedCheat]
        public string Value(string value) => value;

        [Second, CheatMethod("rename", "Rename", Operation), HideCheatView, LinkedCheat]
        public void Rename(string value, string name) => Renamed = $"{value} to {name}";

        private sealed class First() : CheatGroup("first", "First");

        private sealed class Second() : CheatGroup("second", "Second");
    }
}
