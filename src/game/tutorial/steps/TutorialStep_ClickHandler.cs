using Engine.Input;
using Shaftwell.Scene;

namespace Shaftwell.Tutorial;

/// <summary>
/// Hears the taps that count on a thing, for as long as a step needs them. Whatever knows by itself when it was tapped
/// is asked, so that both agree. A slipping finger and the wheel stay with the thing: the list in which it lies would carry
/// it off the screen, and the lesson would never end.
/// </summary>
public sealed class TutorialStep_ClickHandler : Component, IPointerClick, IDrag, IScroll
{
    private Event? source;

    public Event Tapped { get; } = new();

    public void PointerClick(Pointer pointer)
    {
        if (source == null && pointer.IsPrimary)
        {
            Tapped.Raise();
        }
    }

    public void Drag(Pointer pointer)
    {
    }

    public void Scroll(Pointer pointer, float amount)
    {
    }

    protected override void Wake()
    {
        source = SceneObject.Get<Button>()?.Clicked ?? SceneObject.Get<ITapped>()?.OnClick;
        source?.Add(Tapped.Raise);
    }

    protected override void Destroyed() => source?.Remove(Tapped.Raise);
}
