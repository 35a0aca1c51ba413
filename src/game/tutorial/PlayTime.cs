using Contexts.Injection;
using Engine;
using Engine.Events;
using Engine.Time;
using Shaftwell.Ui;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Tutorial;

/// <summary>
/// Leaves the site to the player for a while: after a feast, and between two lessons or offers. It is over when he
/// has bought something, or has had half a minute for it; what he has opened he may use in peace.
/// </summary>
public sealed class PlayTime
{
    private const double LongestSeconds = 30;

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
    private bool hasBought;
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
            hasBought = true;
            free = Math.Max(free, Now + SecondsToLook);
        }
    });

    /// <summary>Begins, or begins anew.</summary>
    public void Begin() => Begin(LongestSeconds);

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

    private void Begin(double longest)
    {
        IsOn = true;
        hasBought = false;
        free = Now;
        routine?.Stop();
        routine = CoroutineProvider.StartCoroutine(LetPlay(longest));
    }

    private IEnumerator<Wait> LetPlay(double longest)
    {
        var (end, latest) = (Now + longest, Now + LongestAtAWindow);
        yield return Wait.Until(() =>
        {
            if (HasWindow && Now < latest)
            {
                free = Now + SecondsToLook;
            }
            else if (HasWindow && Host.Current.Input.HasTapped)
            {
                free = Now + SecondsToThink;
            }

            return Now >= free && (hasBought || Now >= end);
        });
        IsOn = false;
        Ended.Raise();
    }
}
