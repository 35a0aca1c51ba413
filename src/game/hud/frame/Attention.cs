using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Lets one thing hop at a time, so that the player is never called from all sides: the most pressing one, and after
/// three hops the next. While the guide speaks, only her finger calls him.
/// </summary>
public sealed class Attention : View, IUpdate
{
    private const double Pause = 3;
    private const int HopsInARow = 3;
    private const float HopSize = 1.1f;
    private const double HopDuration = 0.14;

    private readonly List<Call> calls = [];
    private double nextTime = Pause;

    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    /// <summary>Adds something that may call the player. What is added first is more pressing.</summary>
    public void Add(Element element, Func<bool> isDue) => calls.Add(new Call(element, isDue));

    public void Update()
    {
        var now = Host.Current.Clock.Time;

        if (now < nextTime)
        {
            return;
        }

        nextTime = now + Pause;

        if (TutorialService.IsRunning)
        {
            return;
        }

        var due = calls.FindAll(static call => call.IsDue());

        // All have had their turn, and the most pressing one begins again.
        if (due.TrueForAll(static call => call.Hops == HopsInARow))
        {
            calls.ForEach(static call => call.Hops = 0);
        }

        if (due.Find(static call => call.Hops < HopsInARow) is { } next)
        {
            next.Hops++;
            next.Element.Jump(HopSize, HopDuration).BackAndForth(4);
        }
    }

    private sealed record Call(Element Element, Func<bool> IsDue)
    {
        /// <summary>Since all had their last turn.</summary>
        public int Hops { get; set; }
    }
}
