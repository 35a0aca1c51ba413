using System.Numerics;
using System.Reflection;
using Engine;
using Engine.Canvas;
using Engine.Input;
using Engine.Log;
using EngineTests;
using Player;
using Shaftwell.Ui;

namespace GameTests.Ui;

public sealed class KitTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly Host host;
    private readonly CanvasLayer layer = new();

    public KitTests()
    {
        host = test.Host;
        host.Scene.Add(layer);
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void EverySpriteThatHasANameCanBeSeen()
    {
        var sprites = typeof(Icons).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(field => (Sprite)field.GetValue(null)!)
            .Concat(new[] { "icons", "tiers_icon", "rank_unlocks", "manager_avatar", "people", "map", "pictures" }
                .SelectMany(atlas => host.Canvas.Sprites.NamesIn(atlas).Select(name => new Sprite(atlas, name))));

        foreach (var sprite in sprites.Distinct())
        {
            Assert.NotNull(host.Canvas.Sprites.Find(sprite.Atlas, sprite.Name));
            host.Canvas.Sprites.SizeOf(sprite);
        }

        Assert.DoesNotContain(test.Lines, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void PriceThatIsTooHighCanStillBeTapped()
    {
        var taps = 0;
        var price = new PriceButton { Text = "1.96 M", IsAffordable = false, Clicked = () => taps++ };
        layer.Add(price);
        Tap(price);
        Assert.Equal(1, taps);

        price.IsUsable = false;
        Tap(price);
        Assert.Equal(1, taps);
    }

    [Theory]
    [InlineData(0.9, 0, 0)]
    [InlineData(2, 14, 18)]
    [InlineData(5, 100, 150)]
    public void HeldButtonClicksOnEverFasterAndOnceWhenItIsLetGo(double seconds, int fewest, int most)
    {
        var clicks = new List<double>();
        var buy = new PriceButton
        {
            EnableHoldRepetitiveTap = true, Clicked = () => clicks.Add(host.Clock.Time),
        };
        layer.Add(buy);
        Press(buy);
        var began = host.Clock.Time;
        test.Play(seconds);
        Assert.InRange(clicks.Count, fewest, most);
        Assert.DoesNotContain(clicks, time => time < began + 1);

        var held = clicks.Count;
        host.Input.Release(Key.MouseLeft);
        test.Play(1);
        Assert.Equal(held + 1, clicks.Count);
    }

    [Fact]
    public void HoldEndsWithWhatKeepsTheButtonFromBeingUsedAndCanBeginAnew()
    {
        var clicks = 0;
        var buy = new PriceButton { EnableHoldRepetitiveTap = true, Clicked = () => clicks++ };
        layer.Add(buy);

        foreach (var use in (Action<bool>[])
            [can => buy.IsUsable = can, can => buy.IsAffordable = can, can => buy.Active = can])
        {
            clicks = 0;
            Press(buy);
            test.Play(1.5);
            Assert.NotEqual(0, clicks);

            use(false);
            clicks = 0;
            test.Play(0.5);
            use(true);
            test.Play(2);
            Assert.Equal(0, clicks);
            host.Input.MoveMouse(Vector2.Zero);
            host.Input.Release(Key.MouseLeft);
            test.Play(0.1);
        }
    }

    [Fact]
    public void PlainButtonAnswersWithItsGraphicsAndItsPointer()
    {
        var (box, picture) = (new Fill { Size = new Vector2(300) }, new Image { Sprite = Icons.Gem });
        var button = new SWUIButton { Animation = new SWUIButtonTapScaleAnimation(), EnableHoldRepetitiveTap = true };
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        var heard = new List<string>();
        button.OnPointerDown.Add(_ => heard.Add("down"));
        button.OnPointerUp.Add(_ => heard.Add("up"));
        box.Add(button);
        box.Add(picture);
        layer.Add(box);
        var swap = new SWUITransitionStyle
        {
            Pressed = new(Colour.White, "", Icons.Ruby, SWUITransitionStyle.Transition.SpriteSwap),
        };
        button.AddTransitionTargets(picture, swap);
        button.AddTransitionTargets(picture, swap);
        Assert.Equal(2, button.TransitionTargets.Count);
        Assert.Single(button.TransitionTargets[1].Graphics);

        Press(box);
        test.Play(0.4);
        Assert.Equal((0xC8 / 255f, 0.95f, Icons.Ruby), (box.StateTint.Red, box.Scale.X, picture.OverrideSprite));

        test.Play(1);
        Assert.NotEqual(0, clicks);
        host.Input.MoveMouse(Vector2.Zero);
        host.Input.Release(Key.MouseLeft);
        test.Play(0.4);
        Assert.Equal((Colour.White, 1, null), (box.StateTint, box.Scale.X, picture.OverrideSprite));
        Assert.Equal(["down", "up"], heard);
    }

    /// <summary>A click may be over before anything has begun to darken, and a window may close under the finger.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoButtonStaysDarkAfterAQuickClick(bool closes)
    {
        var box = new Fill { Size = new Vector2(300) };
        box.Add(new SWUIButton());
        layer.Add(box);
        Press(box);
        host.Input.Release(Key.MouseLeft);
        test.Play(1);

        // The mouse is on it by now.
        host.Input.Press(Key.MouseLeft);
        host.Step(0.02);

        if (closes)
        {
            host.Step(0.02);
            box.Active = false;
            box.Active = true;
        }

        host.Input.Release(Key.MouseLeft);
        test.Play(1);
        Assert.InRange(box.StateTint.Red, 0.95f, 1);
    }

    [Theory]
    [InlineData(false, 1, 300, 0)]
    [InlineData(true, 1, 300, 0)]
    [InlineData(true, 1, 20, 34.1)]
    [InlineData(true, 0.5f, 20, 17.05)]
    public void SmallThingIsAsLargeAsAFingerNeeds(bool adapts, float influence, float size, float expected)
    {
        // 0.7 cm at 160 points an inch are 44 pixels, here 88 units.
        SWUISettings.Def.HitSizeAdaptSettings = new HitSizeAdaptSettings { Enabled = adapts };
        var area = new SWUIHitAreaUI { AdaptInfluence = influence };
        var thing = new Element { Size = new Vector2(size), TakesTaps = true, Content = { area } };
        layer.Add(thing);
        test.Play(0.1);
        Assert.Equal(expected, thing.TapMargin.Left, 0.1f);

        area.MaxExpand = 5;
        area.Padding = 3;
        Assert.InRange(thing.TapMargin.Top, 3, 5);

        SWUISettings.Def.SetDebugDraw(true);
        Assert.Single(thing.Children, static child => child.Active);
        SWUISettings.Def.SetDebugDraw(false);
        Assert.DoesNotContain(thing.Children, static child => child.Active);
    }

    [Fact]
    public void BarsGlideToTheirValueAndWriteIt()
    {
        (ProgressbarView Bar, float Value, string Text)[] bars =
        [
            (new ProgressbarSliced { IsPercentage = true }, 0.42f, "42%"),
            (new ProgressbarSliced { MaxValue = 5 }, 0.6f, "3 / 5"),
            (new ProgressbarSliced { Text = "own" }, 1.7f, "own"),
            (new ProgressbarSliced(), -0.2f, ""),
        ];

        foreach (var (bar, value, text) in bars)
        {
            layer.Add(bar);
            bar.Value = value;
            Assert.Equal((0f, text), (bar.Shown, bar.Text));
            test.Play(0.2);
            Assert.Equal(Math.Clamp(value, 0, 1), bar.Shown);
        }
    }

    [Fact]
    public void BarThatJumpsStillGlidesToItsValue()
    {
        var bar = new ProgressbarSliced { Value = 0.7f };
        layer.Add(bar);
        test.Play(0.05);
        bar.Jump(1.2f, 0.1);
        test.Play(0.5);
        Assert.Equal((0.7f, Vector3.One), (bar.Shown, bar.Scale));
    }

    /// <summary>A list hides and shows its cards again and again.</summary>
    [Fact]
    public void StarTwinklesAsStronglyWhenItComesBack()
    {
        var star = new Sparkle(50);
        layer.Add(star);

        for (var i = 0; i < 8; i++)
        {
            test.Play(0.7);
            star.Active = false;
            test.Play(0.1);
            star.Active = true;
        }

        var sizes = new List<float>();

        for (var i = 0; i < 100; i++)
        {
            test.Play(0.02);
            sizes.Add(star.Scale.X);
        }

        Assert.InRange(sizes.Min(), 0.44f, 0.5f);
        Assert.InRange(sizes.Max(), 0.95f, 1);
    }

    [Fact]
    public void TappedTabIsChosenAloneAndTheWindowIsAsHighAsItsContent()
    {
        var first = new TabToggleResizeable { Icon = Icons.GoldBar, Text = "Gold", IsChosen = true };
        var second = new TabToggleResizeable { Icon = Icons.Ruby, Text = "Ruby" };
        var locked = new TabToggleResizeable { Icon = Icons.Emerald, Text = "Emerald", IsLocked = true };
        var window = new WindowFrame(hasTabs: true)
        {
            Tabs = { first, second, locked }, Content = { new Element { Height = 300 } },
        };
        layer.Add(window);
        var asked = 0;
        locked.SetLockCallback(() => asked++);
        Tap(second);
        Tap(locked);
        Tap(second);
        Assert.Equal(1, asked);
        Assert.Equal([false, true, false], new[] { first, second, locked }.Select(tab => tab.IsChosen));
        Assert.InRange(window.ActualSize.Y, 550, 600);
    }

    private void Tap(Element element)
    {
        Press(element);
        host.Input.Release(Key.MouseLeft);
        test.Play(0.4);
    }

    private void Press(Element element)
    {
        host.Step(0.02);
        host.Input.MoveMouse(host.MiddleOf(element));
        host.Input.Press(Key.MouseLeft);
    }
}
