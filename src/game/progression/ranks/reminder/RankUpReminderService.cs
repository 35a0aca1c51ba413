using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>
/// Lets a finger point at the next rank for a moment, now and then, when a new player could set off and does not. It keeps
/// out of the way of lessons and of windows.
/// </summary>
public sealed class RankUpReminderService : IRankUpReminderService
{
    /// <summary>The button of the screen that offers the rank-up.</summary>
    public const string PrestigeBtn = "PrestigeBtn";

    /// <summary>The button of the popup that begins it.</summary>
    public const string GetPrestigeBtn = "GetPrestigeBtn";

    private readonly Countdown timer;
    private States state;
    private bool pauseTimer;
    private Action next = static () => { };

    public RankUpReminderService()
    {
        timer = new Countdown { IsPaused = () => pauseTimer };
        timer.Ended.Add(() => next());
    }

    private enum States
    {
        None = 0,
        Idle = 1,

        /// <summary>It is the finger's time, though something may hide it.</summary>
        Animation = 2,
    }

    [Inject] public RankUpReminderConfigModel ReminderConfig { get; set; } = null!;
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public HandleOpenWindowSignal HandleOpenWindowSignal { get; set; } = null!;
    [Inject] public HandleCloseWindowSignal HandleCloseWindowSignal { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>Tells whether the finger shall be there now.</summary>
    public Event<bool> ShowFingerAction { get; } = new();

    /// <summary>Tells over which button.</summary>
    public Event<string> PositionFingerAboveElementAction { get; } = new();

    private BaseWindow? CurrentOpenWindow =>
        WindowService.GetOpenWindow(WindowLayers.Popup) ?? WindowService.GetOpenWindow(WindowLayers.Window);

    public void Initialize()
    {
        if (PlayerModel.Level > ReminderConfig.RankCutOff)
        {
            return;
        }

        state = States.Idle;
        HandleOpenWindowSignal.Add(OnWindowOpened);
        HandleCloseWindowSignal.Add(OnWindowClosed);
        TutorialService.OnTutorialBeginEvent.Add(_ => UpdateFinger());
        TutorialService.OnQueueEmptyEvent.Add(UpdateFinger);
        PlayerModel.Update.Add(OnPlayerChanged);
        OnPlayerChanged(nameof(IPlayerModel.Progress));
    }

    private void OnPlayerChanged(string change)
    {
        if (state == States.None)
        {
            return;
        }

        if (change == nameof(IPlayerModel.Progress) && PlayerModel.Progress >= 1)
        {
            RestartTimer(ReminderConfig.IdleTime, ShowFinger);
        }
        else if (change == nameof(IPlayerModel.Level))
        {
            // Whoever has come so far knows the way.
            state = PlayerModel.Level > ReminderConfig.RankCutOff ? States.None : States.Idle;
            timer.Stop();
            HideFinger();
        }
    }

    private void ShowFinger()
    {
        RestartTimer(ReminderConfig.AnimationTime, Repeat);
        state = States.Animation;
        UpdateFinger();
    }

    private void Repeat()
    {
        state = States.Idle;
        HideFinger();
        RestartTimer(ReminderConfig.RepeatTime, ShowFinger);
    }

    private void OnWindowOpened(BaseWindow window)
    {
        // Who opens this one needs no finger just now.
        if (window is RankUpPopupView)
        {
            HideFinger();
        }
        else
        {
            UpdateFinger();
        }
    }

    private void OnWindowClosed(BaseWindow window)
    {
        if (window is RankUpPopupView && state == States.Animation)
        {
            Repeat();
        }
        else
        {
            UpdateFinger();
        }
    }

    private void UpdateFinger()
    {
        if (state != States.Animation)
        {
            return;
        }

        var target = TutorialService.IsTeaching ? null
            : CurrentOpenWindow switch
            {
                null => PrestigeBtn,
                RankUpPopupView => GetPrestigeBtn,
                _ => null,
            };
        pauseTimer = target == null;
        ShowFingerAction.Raise(target != null);

        if (target != null)
        {
            PositionFingerAboveElementAction.Raise(target);
        }
    }

    private void HideFinger() => ShowFingerAction.Raise(false);

    private void RestartTimer(float duration, Action onComplete)
    {
        pauseTimer = false;
        next = onComplete;
        timer.Start(duration);
    }
}
