using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Progression;

/// <summary>
/// Lets a finger point at the next rank for a moment, now and then, when a new player could set off and does not. It keeps
/// out of the way of lessons and of windows.
/// </summary>
public sealed class RankUpReminderService(
    RankUpReminderConfigModel reminderConfig,
    IMiningPlayerModel playerModel,
    ITutorialService tutorialService,
    IMiningWindowService windowService,
    CoroutineProvider coroutineProvider)
    : IRankUpReminderService
{
    /// <summary>The button of the screen that offers the rank-up.</summary>
    public const string PrestigeBtn = "PrestigeBtn";

    /// <summary>The button of the popup that begins it.</summary>
    public const string GetPrestigeBtn = "GetPrestigeBtn";

    private Routine? reminding;

    /// <summary>Tells whether the finger shall be there now.</summary>
    public Event<bool> ShowFingerAction { get; } = new();

    /// <summary>Tells over which button.</summary>
    public Event<string> PositionFingerAboveElementAction { get; } = new();

    private BaseWindow? OpenWindow =>
        windowService.GetOpenWindow(WindowLayers.Popup) ?? windowService.GetOpenWindow(WindowLayers.Window);

    /// <summary>The button that leads on, unless something else has the player's attention.</summary>
    private string? Target => tutorialService.IsTeaching ? null : OpenWindow switch
    {
        null => PrestigeBtn,
        RankUpPopupView => GetPrestigeBtn,
        _ => null,
    };

    public void Initialize()
    {
        playerModel.Update.Add(change =>
        {
            if (change is nameof(IPlayerModel.Progress) or nameof(IPlayerModel.Level))
            {
                RestartTimer();
            }
        });
        RestartTimer();
    }

    /// <summary>Either the next rank has just come into reach, or the player is there. Whoever has come far knows the way.</summary>
    private void RestartTimer()
    {
        reminding?.Stop();
        PointAt(null);

        if (playerModel.Progress >= 1 && playerModel.Level <= reminderConfig.RankCutOff)
        {
            reminding = coroutineProvider.StartCoroutine(Remind());
        }
    }

    private IEnumerator<Wait> Remind()
    {
        yield return Wait.Seconds(reminderConfig.IdleTime);

        while (true)
        {
            yield return Wait.Until(() => Target != null);
            var target = Target;
            PointAt(target);
            yield return Wait.Seconds(reminderConfig.AnimationTime, unless: () => Target != target);
            PointAt(null);

            // What only came between is waited for. Whoever has found the other button by himself needs no finger just now.
            if (Target != null)
            {
                yield return Wait.Seconds(reminderConfig.RepeatTime);
            }
        }
    }

    private void PointAt(string? button)
    {
        ShowFingerAction.Raise(button != null);

        if (button != null)
        {
            PositionFingerAboveElementAction.Raise(button);
        }
    }
}
