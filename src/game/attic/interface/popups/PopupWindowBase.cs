namespace Shaftwell.Attic;

/// <summary>A popup. While it comes or goes, nothing in it can be tapped.</summary>
public abstract class PopupWindowBase<TShowParameters> : Component, IPopupWindow
    where TShowParameters : class, IShowParameters
{
    private readonly Element blocker = new()
    {
        Anchor = Anchor.Fill, Inset = -20, IsInLayout = false, TakesTaps = true, Active = false,
    };

    private IPopupWindowSounds? sounds;
    private TShowParameters? parameters;

    public Event<string> OnShow { get; } = new();

    public Event<string> OnHide { get; } = new();

    public string WindowID => SceneObject.Name;

    /// <summary>What it was told. Anything that it does not understand is ignored.</summary>
    public IShowParameters? ShowParameters
    {
        get => parameters;
        set => parameters = value as TShowParameters ?? parameters;
    }

    public bool IsShown { get; private set; }

    /// <summary>How it wants to be shown.</summary>
    public ShowOptions DefaultShowOption { get; init; }

    public void Show()
    {
        if (IsShown)
        {
            return;
        }

        IsShown = true;
        BlockInput(true);
        ShowHandler();
        PlayShowAnimation(() =>
        {
            BlockInput(false);
            OnShowAnimationFinishedHandler();
            OnShow.Raise(WindowID);
            OnShow.Clear();
        });
        sounds?.PlayOpenSound();
    }

    public void Hide()
    {
        if (!IsShown)
        {
            return;
        }

        BlockInput(true);
        HideHandler();
        sounds?.PlayCloseSound();
        PlayHideAnimation(() =>
        {
            IsShown = false;
            OnHideAnimationFinishedHandler();
            OnHide.Raise(WindowID);
            OnHide.Clear();
        });
    }

    public void DestroySelf()
    {
        CancelAnimation();
        SceneObject.Destroy();
    }

    public virtual Vector2 GetStartPos() => Vector2.Zero;

    protected override void Wake()
    {
        SceneObject.Add(blocker);
        sounds = SceneObject.Get<IPopupWindowSounds>();
    }

    protected virtual void ShowHandler()
    {
    }

    protected virtual void PlayShowAnimation(Action finished)
    {
        SceneObject.Scale = Vector3.One;
        finished();
    }

    protected virtual void OnShowAnimationFinishedHandler()
    {
    }

    protected virtual void HideHandler()
    {
    }

    protected virtual void PlayHideAnimation(Action finished)
    {
        SceneObject.Scale = Vector3.Zero;
        finished();
    }

    protected virtual void OnHideAnimationFinishedHandler()
    {
    }

    protected abstract void CancelAnimation();

    private void BlockInput(bool blocks)
    {
        blocker.SiblingIndex = SceneObject.Children.Count;
        blocker.Active = blocks;
    }
}
