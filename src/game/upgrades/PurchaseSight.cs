using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Upgrades;

/// <summary>
/// Goes near to whatever the player has made better, as near as all of it fits beside the window. It goes straight on to the next thing, unless
/// he is in haste. What stands still it does not leave before the window does.
/// </summary>
internal sealed class PurchaseSight : StartedView
{
    private const double SecondsToGo = 0.3;

    private const double SecondsBack = 0.5;

    /// <summary>Whoever taps calmly would see it go to and fro if it went sooner from a vehicle.</summary>
    private const double SecondsToLook = 4;

    /// <summary>So long no sign of a neighbour is beside it.</summary>
    private const double SecondsAlone = 1.8;

    /// <summary>The guide takes the view from there when she goes on.</summary>
    private const double SecondsInLesson = 5;

    /// <summary>Whoever taps one price after the other would only get dizzy if the view went on sooner.</summary>
    private const double SecondsBetweenThings = 0.7;

    /// <summary>A vehicle drives on.</summary>
    private const double SecondsInSight = 1.5;

    /// <summary>
    /// Whoever buys here and there sees the whole building, and the view rests there. It would make him dizzy if it went to and fro.
    /// </summary>
    private const double SecondsOfHaste = 1.6;

    /// <summary>By then he has forgotten what he bought.</summary>
    private const double Patience = 4;

    /// <summary>Around it on the canvas: it leaps for joy, is larger from now on, and a word stands above it.</summary>
    private static readonly Area Margin = new(new Vector2(-40), new Vector2(40, 125));

    /// <summary>Waits until his latest purchase can be seen.</summary>
    private Routine? way;

    /// <summary>What the view has gone to, since when, and the part of the flight that stays there.</summary>
    private (IImproved? Thing, double Start, Leg? Stay) visit;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public HandleOpenWindowSignal HandleOpenWindowSignal { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether nothing has taken the view from there.</summary>
    private bool IsThere => CameraPilot.I?.IsOn(visit.Stay) == true;

    private bool IsWindowOpen => WindowService.GetOpenWindow(WindowLayers.Window) is TierWindowView { IsLeaving: false };

    private static Func<Viewpoint> Rest(Viewpoint view) => () => view;

    /// <param name="better">What has become better.</param>
    /// <param name="rejoice">Lets it rejoice once more when the view has come.</param>
    /// <returns>Whether it is not there yet, and goes.</returns>
    public bool TryGoTo(IImproved better, Action rejoice)
    {
        way?.Stop();

        // Whoever has closed the window already is back where he was.
        if (CameraPilot.I is not { } camera || !IsWindowOpen)
        {
            return false;
        }

        var isHasty = IsThere && Now < visit.Start + SecondsOfHaste;

        if (IsThere && FindSteadyView(camera, better, isHasty) is { } steady)
        {
            Look(camera, better, steady);
            return false;
        }

        // What is new takes its place before his eyes.
        var secondsUntilThere = camera.SecondsHeld + SecondsToGo;
        ((Component)better).SceneObject.GetAllBelow<Extra>().ForEach(part => part.WaitInTheAir(secondsUntilThere));
        way = StartRoutine(GoTo(camera, better, isHasty ? StepBack(camera, better) : null, rejoice));
        return true;
    }

    protected override void InitHandler()
    {
        // The newest purchase has the view.
        Follow(ArrivalSignal, _ => way?.Stop());
        Follow(HandleOpenWindowSignal, window =>
        {
            if (window is TierWindowView)
            {
                window.Leaving.Add(() =>
                {
                    if (!TutorialService.IsRunning)
                    {
                        way?.Stop();
                    }
                });
            }
        });
    }

    private IEnumerator<Wait> GoTo(CameraPilot camera, IImproved better, Func<Viewpoint>? rest, Action rejoice)
    {
        var end = Now + Patience;

        // The answer to a tap comes at once, if only from afar.
        if (camera.SecondsHeld > 0)
        {
            rejoice();
        }

        while (camera.SecondsHeld > 0)
        {
            yield return Wait.NextFrame;

            if (Now >= end)
            {
                yield break;
            }
        }

        Look(camera, better, rest ?? Approach(camera, better));

        // By then it has landed from the leap that answered the tap.
        yield return Wait.Seconds(SecondsToGo);
        rejoice();

        if (TutorialService.IsRunning)
        {
            // The guide closes the window, and then there is more room for what he has bought.
            yield return Wait.Until(() => !IsThere || !WindowService.IsWindowOpened(typeof(TierWindowView)));

            if (IsThere)
            {
                Look(camera, better, Approach(camera, better));
                yield return Wait.Seconds(SecondsToGo);
                rejoice();
            }
        }
    }

    /// <summary>Where the view stays: in haste for all that is seen there, and otherwise near to what he buys on for.</summary>
    private Func<Viewpoint>? FindSteadyView(CameraPilot camera, IImproved thing, bool isHasty)
    {
        var stay = visit.Stay!;

        if (thing == visit.Thing)
        {
            return (isHasty || stay.End != camera.Ahead) && ComeClose(camera).Covers(thing.PlaceIn(0), stay.End) ? stay.FindEnd : null;
        }

        // A vehicle would soon drive out of a nearer view than that of the whole building.
        return isHasty && (thing is not VehiclesJoy || stay.End == camera.Ahead) && Shows(camera, thing, stay.End) ? Rest(stay.End) : null;
    }

    /// <summary>To where both this thing and the one before are seen. A vehicle is too small from there.</summary>
    private Func<Viewpoint>? StepBack(CameraPilot camera, IImproved thing) =>
        thing is not VehiclesJoy && Shows(camera, thing, camera.Ahead) && Shows(camera, visit.Thing!, camera.Ahead) ? Rest(camera.Ahead) : null;

    /// <summary>Whether all of it is seen, now and in a moment: vehicles drive on.</summary>
    private bool Shows(CameraPilot camera, IImproved thing, Viewpoint view)
    {
        var (close, extent) = (ComeClose(camera), Extent.Of(thing));
        var (now, soon) = (extent.At(thing.PlaceIn(0)), extent.At(thing.PlaceIn(SecondsInSight)));
        return Array.TrueForAll([now.Foot, now.Top, soon.Foot, soon.Top], corner => close.Covers(corner, view));
    }

    private Func<Viewpoint> Approach(CameraPilot camera, IImproved thing)
    {
        var (close, extent) = (ComeClose(camera), Extent.Of(thing));
        return () => close.Of(extent.At(thing.PlaceIn(0)));
    }

    private CloseView ComeClose(CameraPilot camera) => new(camera, WindowService) { Room = Margin };

    private void Look(CameraPilot camera, IImproved thing, Func<Viewpoint> view)
    {
        var here = camera.Ahead;
        var seconds = TutorialService.IsRunning ? SecondsInLesson : SecondsToLook;
        var stay = Leg.With(view, SecondsToGo, seconds) with
        {
            Lasts = () => thing is not VehiclesJoy && IsWindowOpen,
            Holds = SecondsBetweenThings,
            Subject = ((Component)thing).SceneObject,
        };
        visit = (thing, Now, stay);
        SignMap.ShowAlone(() => Host.Current.Canvas.FromWorld(thing.PlaceIn(0), camera.Mover.Camera), SecondsAlone);
        camera.Fly(stay, Leg.Exactly(here, SecondsBack));
    }
}
