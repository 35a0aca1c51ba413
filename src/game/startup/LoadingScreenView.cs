using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Engine.Time;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Startup;

/// <summary>Covers the site until the game may begin. Its bar never goes back.</summary>
public sealed class LoadingScreenView : View
{
    private const double StepDuration = 0.125;

    private float percent;

    [Inject]
    public InitSignal InitSignal { get; set; } = null!;

    [Inject]
    public LoadingSignal LoadingSignal { get; set; } = null!;

    [Inject]
    public AppStateModel AppState { get; set; } = null!;

    /// <summary>What the player sees of it.</summary>
    public required LoadingScreen Screen { get; init; }

    public void SetProgress(float percent) => MoveTo(percent, 1.5);

    /// <summary>Fills the bar and uncovers the site, once there is all of it to be seen.</summary>
    public void Hide()
    {
        MoveTo(100, StepDuration);
        StartRoutine(Uncover());
    }

    protected override void Start()
    {
        AppState.IsCovered = true;
        Follow(LoadingSignal, ShowLoaded);
        Follow(InitSignal, Hide);
    }

    private IEnumerator<Wait> Uncover()
    {
        yield return Wait.Seconds(0.5);
        yield return Host.Current.Screen.Painted(patience: 60);
        Screen.AnimateAlpha(0).Over(1.25).Then(Leave);
    }

    private void Leave()
    {
        AppState.IsCovered = false;
        SceneObject.Destroy();
    }

    private void ShowLoaded(int percent) => MoveTo(percent, StepDuration);

    private void MoveTo(float target, double seconds) =>
        SceneObject.Animate("percent", () => percent, Show, target).Over(seconds);

    private void Show(float value)
    {
        percent = MathF.Max(percent, value);
        Screen.Percent = percent;
    }
}
