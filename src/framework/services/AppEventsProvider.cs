using Contexts.Injection;
using Engine.Events;
using Engine.Scene;
using Wicker.Models;

namespace Wicker.Services;

/// <summary>Tells services, which are not part of the scene, what happens to the application.</summary>
public class AppEventsProvider(SceneObject contextView)
{
    /// <summary>True when the application gains the focus, false when it loses it.</summary>
    public BoolEvent FocusEvent { get; } = new();

    /// <summary>True when the application stands still from now on, false when it goes on.</summary>
    public BoolEvent PauseEvent { get; } = new();

    public Event QuitEvent { get; } = new();

    /// <summary>Raised each frame.</summary>
    public Event FrameEvent { get; } = new();

    /// <summary>Raised each frame when all has moved and the screen is about to be drawn.</summary>
    public Event GuiEvent { get; } = new();

    [PostConstruct]
    public void PostConstruct() => contextView.Add(new AppEventsRelay(this));

    private sealed class AppEventsRelay(AppEventsProvider provider)
        : Component, IPauseHandler, IQuitHandler, IUpdate, ILateUpdate
    {
        /// <summary>Who stands still has no focus: it is lost in a pause, and back before that ends.</summary>
        public void PauseChanged(bool paused)
        {
            if (paused)
            {
                provider.PauseEvent.Raise(true);
                provider.FocusEvent.Raise(false);
            }
            else
            {
                provider.FocusEvent.Raise(true);
                provider.PauseEvent.Raise(false);
            }
        }

        public void Quitting() => provider.QuitEvent.Raise();

        public void Update() => provider.FrameEvent.Raise();

        public void LateUpdate() => provider.GuiEvent.Raise();
    }
}
