using Shaftwell.Core;
using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Hud;

/// <summary>
/// Gives each new button of the screen a moment of its own. What comes with a rank waits until the player has seen his new site, and no two
/// spring out at once.
/// </summary>
public sealed class Debuts(
    Gates gates, Premiere premiere, IMiningWindowService windowService, CoroutineProvider coroutineProvider)
{
    /// <summary>In which the player sees what has come, and reads its name.</summary>
    private const double SecondsForEach = 1.5;

    private readonly Queue<(Element Button, Action Arrive)> waiting = [];

    /// <summary>Whether the player sees what happens there: upright, a window hides the buttons while the site is still seen above it.</summary>
    public bool AreSeen => !premiere.IsOn && windowService is { IsSiteWatched: true, IsSiteAboveWindow: false };

    /// <summary>Lets a button come when its gate opens. Who has it already finds it at its place.</summary>
    public void WhenOpen(Gate gate, Element button, Action arrive)
    {
        if (gates.IsOpen(gate))
        {
            arrive();
        }
        else
        {
            gates.WhenOpen(gate, () => Enqueue(button, arrive));
        }
    }

    private void Enqueue(Element button, Action arrive)
    {
        waiting.Enqueue((button, arrive));

        if (waiting.Count == 1)
        {
            coroutineProvider.StartCoroutine(ShowAll());
        }
    }

    private IEnumerator<Wait> ShowAll()
    {
        // The feast of the new rank begins only after the rank.
        yield return Wait.NextFrame;

        while (waiting.TryPeek(out var next))
        {
            yield return Wait.Until(() => AreSeen);
            next.Arrive();
            var stars = new StarBurst(14, speed: 900) { PictureSize = 50 };
            next.Button.Add(stars);
            stars.Burst();
            Sounds.RewardLanding.Play();
            yield return Wait.Seconds(SecondsForEach);
            stars.Destroy();
            waiting.Dequeue();
        }
    }
}
