using Shaftwell.Core;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Settings;

/// <summary>
/// Asks the player for stars: after a good while of play, in the first free moment after something has pleased him, and never
/// again once he has given some. What they lead to is up to <see cref="RateUsReply"/>.
/// </summary>
public sealed class RateUsService(
    CoroutineProvider coroutineProvider,
    IMiningWindowService windowService,
    ShowNativeRateUsSignal showNativeRateUsSignal,
    CustomRateUsPopupSignal customRateUsPopupSignal,
    SettingsConfig settingsConfig,
    ITutorialService tutorialService,
    MainTutorial mainTutorial,
    GoodMoments goodMoments,
    PlayTime playTime,
    RateUsReply reply)
{
    /// <summary>Whoever has one of these was asked by an older version of the game.</summary>
    private static readonly string[] OldPreferences =
    [
        "RateUsManager_showCounter",
        "RateUsManager_isDone",
        "RateUsManager_lastIntegerConditionPassed",
        "RateUsManager_wasShownOnLastIntegerCondition",
        "RateUsManager_lastShowTime",
        "RateUsManager_autoShowRateCounter",
        "RateUsManager_autoShowCounter",
    ];

    private SaveData save = new()
    {
        IsDone = false, ShowCounter = 0, SecondsLeftInGameCondition = 0, TimerState = TimerStates.None,
    };

    private readonly Countdown wait = new();
    private Routine? question;
    private string viewIssuer = "NONE";

    public enum TimerStates
    {
        None = 0,
        Running = 1,
        ConditionSatisfied = 2,
    }

    /// <summary>Raised when there is something new to keep.</summary>
    public Event SaveAction { get; } = new();

    public RateUsConfig Config { get; private set; } = new();

    /// <summary>Whether the player has played long enough for the next question.</summary>
    public bool TimeConditionSatisfied => save.TimerState == TimerStates.ConditionSatisfied;

    private float TimeCondition => Next(Config.TimeConditions) * Countdown.Minute;

    public void SetConfig(RateUsConfig config) => Config = config;

    public SaveData GetSaves()
    {
        if (wait.IsRunning)
        {
            save.SecondsLeftInGameCondition = wait.Left;
        }

        return save;
    }

    public void ApplySaves(SaveData saved)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(saved.ShowCounter);
        save = saved;
    }

    /// <summary>Everything is loaded: begins to wait for a good moment.</summary>
    public void Initialize()
    {
        showNativeRateUsSignal.Add(ShowNativeRateUs);
        wait.Ended.Add(() => SetTimerState(TimerStates.ConditionSatisfied));

        if (settingsConfig.TryGetValue<bool>("rating_enabled", out var isEnabled) && !isEnabled)
        {
            Journal.Info("Rate us not set or disabled from Remote Config!");
        }
        else if (OldPreferences.Any(Host.Current.Preferences.Has))
        {
            DisableRateUs();
        }
        else
        {
            coroutineProvider.StartCoroutine(Begin());
        }
    }

    /// <summary>Asks as soon as the player is free.</summary>
    public void DisplayRateUsDialog() => question = coroutineProvider.StartCoroutine(Ask());

    /// <summary>Does what many stars do.</summary>
    public void DisplayNativeRateUsDialog() => ShowNativeRateUs(forceRedirect: false);

    private T Next<T>(T[] conditions) => conditions[Math.Min(save.ShowCounter, conditions.Length - 1)];

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(() => mainTutorial.IsOver);

        if (save.IsDone)
        {
            yield break;
        }

        customRateUsPopupSignal.Add(TakeAnswer);
        goodMoments.Came.Add(Consider);
        StartWait(save.TimerState switch
        {
            TimerStates.Running => save.SecondsLeftInGameCondition,
            TimerStates.ConditionSatisfied => 0,
            _ => TimeCondition,
        });
    }

    private void StartWait(float seconds)
    {
        wait.Start(Math.Max(Config.MinShowDelay * Countdown.Minute, seconds));
        SetTimerState(TimerStates.Running);
    }

    private void SetTimerState(TimerStates state)
    {
        save.TimerState = state;
        SaveAction.Raise();
    }

    private void Consider(RateUsTrigger trigger)
    {
        if (TimeConditionSatisfied && trigger == Next(Config.Triggers) && question is not { IsRunning: true })
        {
            viewIssuer = trigger.ToString();
            question = coroutineProvider.StartCoroutine(Ask());
        }
    }

    private IEnumerator<Wait> Ask()
    {
        if (tutorialService.IsRunning)
        {
            yield break;
        }

        yield return Wait.Until(() => playTime.WelcomesWindows);

        // The next wait begins already, so that whoever leaves the game instead of an answer is not asked again at once.
        save.ShowCounter++;
        StartWait(TimeCondition);
        windowService.OpenInTurn(OpenWindowRequest.For<RateUsPopupView>());
        playTime.Begin();
    }

    private void TakeAnswer(CustomRateUsPopupResponse response, int stars)
    {
        switch (response)
        {
            case CustomRateUsPopupResponse.Rate:
                Report(response, stars);

                if (stars >= Config.StarsSplit)
                {
                    ShowNativeRateUs(forceRedirect: false);
                }
                else
                {
                    DisableRateUs();
                    reply.AskWhatIsWrong();
                }

                break;
            case CustomRateUsPopupResponse.Later or CustomRateUsPopupResponse.Close:
                Report(response, stars);
                StartWait(TimeCondition);
                break;
            default:
                Journal.Error($"Unhandled switch:{response}");
                break;
        }
    }

    private void Report(CustomRateUsPopupResponse response, int stars) =>
        SessionEventManager.OnEvent("rating_popup_triggered", new Dictionary<string, object>
        {
            ["trigger"] = viewIssuer,
            ["user_action"] = response,
            ["session_number"] = Launches.Count,
            ["vote"] = stars,
        });

    private void ShowNativeRateUs(bool forceRedirect)
    {
        reply.ShowStore(forceRedirect);
        DisableRateUs();
    }

    /// <summary>The player has been asked for good.</summary>
    private void DisableRateUs()
    {
        if (save.IsDone)
        {
            return;
        }

        save.IsDone = true;
        wait.Stop();
        question?.Stop();
        customRateUsPopupSignal.Remove(TakeAnswer);
        goodMoments.Came.Remove(Consider);
        SaveAction.Raise();
    }

    public sealed class SaveData
    {
        public required bool IsDone { get; set; }

        /// <summary>How often the player was asked.</summary>
        public required int ShowCounter { get; set; }

        /// <summary>Seconds of play until the next question, while they are counted.</summary>
        public required float SecondsLeftInGameCondition { get; set; }

        public required TimerStates TimerState { get; set; }
    }
}
