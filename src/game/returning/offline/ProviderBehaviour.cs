namespace Shaftwell.Returning;

/// <summary>Tells a service, which is no part of the scene, of each frame and that the game loses or gains the focus.</summary>
public sealed class ProviderBehaviour : Component, IPauseHandler, IUpdate
{
    public Event<bool> ApplicationFocus { get; } = new();

    public Event Frame { get; } = new();

    public void Update() => Frame.Raise();

    public void PauseChanged(bool paused) => ApplicationFocus.Raise(!paused);
}
