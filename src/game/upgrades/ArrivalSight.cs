using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Shows the player what he buys in a building's window as soon as it comes, from near, in the middle of what windows, buttons and
/// signs leave free. Then the view goes back.
/// </summary>
public sealed class ArrivalSight : StartedView
{
    private const double SecondsToGo = 0.35;
    private const double SecondsToLook = 3.3;
    private const double SecondsBack = 0.6;

    /// <summary>Until a new vehicle has been seen and drives away.</summary>
    private const double SecondsToGreet = 2;

    /// <summary>What comes within this time belongs together.</summary>
    private const double SecondsTogether = 0.5;

    /// <summary>From how much further away several things may be seen at once. Beyond that each has a view of its own.</summary>
    private const float FurtherForAll = 1.15f;

    private readonly List<(Vector3 Foot, Vector3 Top)> arrivals = [];
    private double lastTime = double.NegativeInfinity;

    /// <summary>When all that came has been seen.</summary>
    private double greetedTime = double.NegativeInfinity;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;

    /// <summary>Whether the player still has to see what came.</summary>
    public bool IsGreeting => Host.Current.Clock.Time < greetedTime;

    private bool IsWindowOpen => WindowService.GetOpenWindow(WindowLayers.Window) is TierWindowView { IsLeaving: false };

    protected override void InitHandler() => Follow(ArrivalSignal, (foot, top) =>
    {
        if (IsWindowOpen && CameraPilot.I is { } camera)
        {
            Note(foot, top);
            Look(camera);
        }
    });

    private void Note(Vector3 foot, Vector3 top)
    {
        var now = Host.Current.Clock.Time;

        if (now > lastTime + SecondsTogether)
        {
            arrivals.Clear();
        }

        lastTime = now;
        arrivals.Add((foot, top));
    }

    /// <summary>All that belongs together is seen at once, or one after the other if each can be seen from much nearer.</summary>
    private void Look(CameraPilot camera)
    {
        var here = camera.Ahead;
        var close = new CloseView(camera, WindowService);

        var all = close.Of(arrivals);
        var each = arrivals.ConvertAll(arrival => close.Of(arrival));
        var furthest = MathF.Min(here.Size, FurtherForAll * each.Max(static view => view.Size));
        var views = all.Size <= furthest ? [all] : each;

        // A house waits for what brings it, and no longer for several vehicles than for one: they share that time.
        var secondsOfFirst = arrivals.Count > 1 ? WarehouseVisualUpgrade.SecondsOfVehicle : 0;
        greetedTime = Host.Current.Clock.Time + secondsOfFirst + SecondsToGreet;
        camera.Fly([
            .. views.SkipLast(1).Select(view =>
                Leg.Exactly(view, SecondsToGo, Math.Max(0, (secondsOfFirst / (views.Count - 1)) - SecondsToGo))),
            Leg.Exactly(views[^1], SecondsToGo, SecondsToLook + (views.Count > 1 ? 0 : secondsOfFirst)),
            Leg.Exactly(here, SecondsBack),
        ]);
    }
}
