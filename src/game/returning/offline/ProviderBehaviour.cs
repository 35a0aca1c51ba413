using Engine.Events;
using Engine.Scene;

namespace Shaftwell.Returning;

/// <summary>Tells a service, which is no part of the scene, that the game loses or gains the focus.</summary>
public sealed class ProviderBehaviour : Component, IFocusHandler
{
    public Event<bool> ApplicationFocus { get; } = new();

    public void FocusChanged(bool focused) => ApplicationFocus.Raise(focused);
}
