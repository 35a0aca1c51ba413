using Wicker.Models;

namespace Shaftwell.Core;

/// <summary>
/// Knows which gates are open. Whoever has something behind one says so in a line:
/// <code>Gates.WhenOpen(new Gate(Rank: 3, Missions: 2), Run);</code>
/// </summary>
public sealed class Gates(IPlayerModel player, ITutorialService tutorials)
{
    private readonly List<(Gate Gate, Action Open)> waiting = [];

    [PostConstruct]
    public void Watch()
    {
        player.Update.Add(_ => Look());
        tutorials.OnTutorialCompleteEvent.Add(_ => Look());
    }

    public bool IsOpen(Gate gate)
    {
        var hasRank = player.Level.CompareTo(gate.Rank) switch
        {
            0 => gate.Missions == 0 || player.Experience - player.ExpLow >= gate.Missions,
            var difference => difference > 0,
        };
        return hasRank && (gate.Tutorial.Length == 0 || tutorials.IsTutorialDone(gate.Tutorial));
    }

    /// <summary>Calls once: now, or as soon as the gate opens. No gate closes again.</summary>
    public void WhenOpen(Gate gate, Action open)
    {
        if (IsOpen(gate))
        {
            open();
        }
        else
        {
            waiting.Add((gate, open));
        }
    }

    /// <summary>Opens what can be opened by now. The player's model tells of every coin, so this has to be quick.</summary>
    public void Look()
    {
        for (var i = 0; i < waiting.Count; i++)
        {
            var (gate, open) = waiting[i];

            if (IsOpen(gate))
            {
                // What it opens may open more, or wait for another gate.
                waiting.RemoveAt(i);
                open();
                i = -1;
            }
        }
    }
}
