using Engine.Canvas;
using Shaftwell.Ui;

namespace GameTests.Ui;

/// <summary>A window without anything in it; the classes below tell one from another.</summary>
public abstract class TestWindow : BaseOptionsWindow<TestOptions>
{
    public TestOptions? Options => GivenOptions;
}

/// <typeparam name="TWindow">The window itself.</typeparam>
public abstract class TestWindow<TWindow> : TestWindow, IWindow
    where TWindow : TestWindow, new()
{
    public static Element Create() => new Element { new TWindow() };
}

public sealed class TestOptions : WindowOptions;

public sealed class FirstPopup : TestWindow<FirstPopup>;

public sealed class SecondPopup : TestWindow<SecondPopup>;

public sealed class ThirdPopup : TestWindow<ThirdPopup>;

public sealed class FullWindow : TestWindow<FullWindow>;

/// <summary>Is told nothing but how it opens.</summary>
public sealed class PlainPopup : BaseWindow, IWindow
{
    public static Element Create() => new Element { new PlainPopup() };
}

public sealed class BrokenPopup : TestWindow, IWindow
{
    public static Element Create() => throw new InvalidOperationException();
}

/// <summary>Shows windows as long as the test likes.</summary>
public sealed class FakeManager(WindowLayers layer, Queue<Action> animations) : IWindowManager
{
    public WindowLayers WindowLayer => layer;

    public bool IsDestroyed => false;

    public Element Container { get; } = new(layer.ToString());

    public Element Element => Container;

    public void ShowWindow(BaseWindow window, AnimationOptions animation, Action shown) =>
        Play(animation, () =>
        {
            shown();
            window.CompleteShowEvent.Raise();
        });

    public void HideWindow(BaseWindow window, AnimationOptions animation, Action hidden) =>
        Play(animation, () =>
        {
            hidden();
            window.SceneObject.Destroy();
        });

    private void Play(AnimationOptions animation, Action end)
    {
        if (animation == AnimationOptions.Instant)
        {
            end();
        }
        else
        {
            animations.Enqueue(end);
        }
    }
}
