using Engine.Input;
using Shaftwell.Core;
using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>Answers the back key for all windows, and holds back whoever closes the game but would lose something.</summary>
public sealed class BackKey : View, IUpdate, ICloseHandler
{
    /// <summary>Seconds after a press in which another one does not ask for the end of the game.</summary>
    private const double HastyPress = 0.4;

    /// <summary>The front-most window is closed first.</summary>
    private static readonly WindowLayers[] BackKeyOrder =
        [WindowLayers.System, WindowLayers.Popup, WindowLayers.Window];

    private double lastPress = double.NegativeInfinity;

    [Inject] public AppStateModel AppState { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public CloseWindowSignal CloseWindowSignal { get; set; } = null!;

    public UpdateOrder Order => UpdateOrder.Input;

    public void Update()
    {
        if (Host.Current.Input.WasPressed(Key.Back))
        {
            GoBack();
        }
    }

    /// <summary>Who closes the window means it: he is asked only if he would lose something, and only once.</summary>
    public bool HoldsBack()
    {
        if (AppState.IsCovered || ExitWindow.FindLoss(TutorialService) == null
            || WindowService.IsOpening || WindowService.GetOpenWindow(WindowLayers.System) != null)
        {
            return false;
        }

        OpenWindowSignal.Dispatch<ExitWindow>();
        return true;
    }

    private void GoBack()
    {
        var now = Host.Current.Clock.RealTime;
        var isHasty = now - lastPress < HastyPress;
        lastPress = now;

        // Who presses while a window appears means none that he sees.
        if (WindowService.IsOpening)
        {
            return;
        }

        var window = TutorialService.LeadsPlayer
            ? null
            : BackKeyOrder.Select(WindowService.GetOpenWindow).FirstOrDefault(open => open != null);

        if (window is { IsClosable: true, IsLeaving: false })
        {
            Sounds.Back.Play();
            CloseWindowSignal.Dispatch(window.WindowLayer);
        }
        else if (window == null && !isHasty && !Host.Current.Scene.All<IFoldable>().Any(static thing => thing.TryFold()))
        {
            OpenWindowSignal.Dispatch<ExitWindow>();
        }
    }
}
