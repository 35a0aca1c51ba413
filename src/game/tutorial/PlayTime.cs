using Contexts.Injection;
using Engine;
using Engine.Events;
using Engine.Time;
using Shaftwell.Ui;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Tutorial;

/// <summary>
/// Leaves the site to the player for a while: after a feast, and between two lessons or offers. Several of them in a row would be
/// one long lesson, whatever he buys in between. What he has opened he may use in peace.
/// </summary>
public sealed class PlayTime
{
    private const double UsualSeconds = 60;

    /// <summary>In which he sees what his purchase does, or goes on to the next window.</summary>
    private const double SecondsToLook = 3;

    /// <summary>
    /// Beside the site a window can stay open for hours, and lessons bring things that he needs. After so long they take the first
    /// moment in which he does not use it.
    /// </summary>
    private const double LongestAtAWindow = 120;

    /// <summary>Between two taps of somebody who still uses it.</summary>
    private const double SecondsToThink = 15;

    private Routine? routine;
    private double free;

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    [Inject]
    public CoroutineProvider CoroutineProvider { get; set; } = null!;

    public bool IsOn { get; private set; }

    public Event Ended { get; } = new();

    private static double Now => Host.Current.Clock.Time;

    private bool HasWindow => WindowService.GetOpenWindowsCount(WindowLayers.All) > 0;

    [PostConstruct]
    public void Watch() => PlayerModel.ChangeEvent.Add((_, change) =>
    {
        if (change < 0)
        {
            LetLook();
        }
    });

    /// <summary>Begins, or begins anew.</summary>
    public void Begin() => Begin(UsualSeconds);

    /// <summary>Whoever has opened something may finish there before he is taught.</summary>
    /// <returns>Whether a lesson has to wait.</returns>
    public bool LetFinish()
    {
        if (!IsOn && HasWindow)
        {
            Begin(0);
        }

        return IsOn;
    }

    private void LetLook() => free = Math.Max(free, Now + SecondsToLook);

    private void Begin(double seconds)
    {
        IsOn = true;
        free = Now + seconds;
        routine?.Stop();
        routine = CoroutineProvider.StartCoroutine(LetPlay());
    }

    private IEnumerator<Wait> LetPlay()
    {
        var latest = Now + LongestAtAWindow;
        yield return Wait.Until(() =>
        {
            if (HasWindow && Now < latest)
            {
                LetLook();
            }
            else if (HasWindow && Host.Current.Input.HasTapped)
            {
                free = Math.Max(free, Now + SecondsToThink);
            }

            return Now >= free;
        });
        IsOn = false;
        Ended.Raise();
    }
}
