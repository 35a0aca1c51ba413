using Shaftwell.Ui;

namespace Shaftwell.Services;

/// <summary>
/// Lies on a <see cref="VideoButton"/>: lets the player watch a video and tells the window with <see cref="OnClaim"/>
/// whether he earned the reward. From the press until then the window's other buttons rest.
/// </summary>
public sealed class RVButtonView : View
{
    private BaseWindow? window;
    private IReadOnlyList<Button> windowButtons = [];

    /// <summary>
    /// The video has ended: true if the player watched it and gets his reward. The game goes on behind it, and a lesson may
    /// have taken the window away by then. So whoever pays listens for good, not just as long as his view is there.
    /// </summary>
    public Event<bool> OnClaim { get; } = new();

    /// <summary>Raised after <see cref="OnClaim"/>.</summary>
    public Event<bool> OnVideoWatched { get; } = new();

    public Event OnButtonClick { get; } = new();

    public Event OnPlacementInitialize { get; } = new();

    public RVPlacement Placement { get; private set; }

    public RVParameter OpenParameter { get; private set; }

    /// <summary>Whether a video has been watched to its reward here.</summary>
    public bool IsAdWatched { get; private set; }

    /// <summary>Whether a video was asked for whose end is still to come.</summary>
    public bool IsWaiting { get; private set; }

    private VideoButton Look => (VideoButton)SceneObject;

    /// <summary>Says what the video is for; the window does so when it opens.</summary>
    public void SetPlacement(RVPlacement placement, RVParameter parameter)
    {
        Placement = placement;
        OpenParameter = parameter;
        OnPlacementInitialize.Raise();
    }

    internal void UpdateState(VideoState state) => Look.State = state;

    internal void RVResultHandler(bool passed)
    {
        IsAdWatched |= passed;
        OnClaim.Raise(passed);
        OnVideoWatched.Raise(passed);
    }

    /// <summary>Lets the window's other buttons rest, or wakes those that did.</summary>
    internal void ButtonsSwitchStatement(bool isActive)
    {
        IsWaiting = !isActive;

        if (IsWaiting && window != null)
        {
            windowButtons = window.SceneObject.GetAllBelow<Button>()
                .FindAll(button => button.IsUsable && button != Look.Control);
        }

        foreach (var button in windowButtons)
        {
            button.IsUsable = isActive;
        }
    }

    protected override void Wake()
    {
        window = SceneObject.GetAbove<BaseWindow>();
        Look.Control.Clicked.Add(ButtonPressHandler);
        Follow(window?.Leaving, RemoveListeners);
    }

    /// <summary>A window on its way out has nothing more to give for a video.</summary>
    private void RemoveListeners() => Look.Control.Clicked.Remove(ButtonPressHandler);

    /// <summary>Who has just watched a video gets his reward before he can watch the next one.</summary>
    private void ButtonPressHandler()
    {
        if (!IsWaiting)
        {
            OnButtonClick.Raise();
        }
    }
}
