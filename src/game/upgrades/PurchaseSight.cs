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

    /// <summary>Whoever buys here and there so fast is content to see it from afar, unless it is as small as a vehicle.</summary>
    private const double SecondsOfHaste = 1.6;

    /// <summary>What could be seen larger by so much is still seen well.</summary>
    private const float FarEnough = 1.7f;

    /// <summary>By then he has forgotten what he bought.</summary>
    private const double Patience = 4;

    /// <summary>Around it on the canvas: it leaps for joy, is larger from now on, and a word stands above it.</summary>
    private static readonly Area Margin = new(new Vector2(-40), new Vector2(40, 125));

    /// <summary>Waits until his latest purchase can be seen.</summary>
    private Routine? way;

    /// <summary>What is seen where the view has gone, since when it is on its way, and the part of the flight that stays there.</summary>
    private (List<IImproved> Things, double Start, Leg? Stay) visit = ([], 0, null);

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public HandleOpenWindowSignal HandleOpenWindowSignal { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether nothing has taken the view from there.</summary>
    private bool IsThere => CameraPilot.I?.IsOn(visit.Stay) == true;

    private bool IsWindowOpen => WindowService.TierWindow is { IsLeaving: false };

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

        var view = FindView(camera, better);

        if (IsThere && view() == visit.Stay!.End)
        {
            Look(camera, better, view);
            return false;
        }

        // What is new takes its place before his eyes.
        var secondsUntilThere = camera.SecondsHeld + SecondsToGo;
        better.SceneObject.GetAllBelow<Extra>().ForEach(part => part.WaitInTheAir(secondsUntilThere));
        way = StartRoutine(GoTo(camera, better, rejoice));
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
                    if (!TutorialService.LeadsPlayer)
                    {
                        way?.Stop();
                    }
                });
            }
        });
    }

    private IEnumerator<Wait> GoTo(CameraPilot camera, IImproved better, Action rejoice)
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

        Look(camera, better, FindView(camera, better));

        // By then it has landed from the leap that answered the tap.
        yield return Wait.Seconds(SecondsToGo);
        rejoice();

        if (TutorialService.LeadsPlayer)
        {
            // The guide closes the window, and then there is more room for what he has bought.
            yield return Wait.Until(() => !IsThere || WindowService.TierWindow == null);

            if (IsThere)
            {
                Look(camera, better, Approach(camera, better));
                yield return Wait.Seconds(SecondsToGo);
                rejoice();
            }
        }
    }

    /// <summary>
    /// It would make the player dizzy if it went to and fro. So it stays as long as he sees the thing well from there, or goes where he sees that
    /// beside what he bought before. Only if it is too small there, the view goes near to it.
    /// </summary>
    private Func<Viewpoint> FindView(CameraPilot camera, IImproved thing)
    {
        var near = Approach(camera, thing);

        if (!IsThere)
        {
            return near;
        }

        var isHasty = Now < visit.Start + SecondsOfHaste && thing is not VehiclesJoy;
        var farthest = isHasty ? float.MaxValue : near().Size * FarEnough;
        var there = thing == visit.Things[^1] ? visit.Stay!.FindEnd : Rest(visit.Stay!.End);
        var all = Rest(ComeClose(camera).Of(Extent.Around([.. visit.Things.Append(thing).SelectMany(FindCorners)]).At(default)));
        return Array.Find([there, all], view => view().Size <= farthest && Shows(camera, thing, view())) ?? near;
    }

    private Func<Viewpoint> Approach(CameraPilot camera, IImproved thing)
    {
        var (close, extent) = (ComeClose(camera), Extent.Of(thing));
        return () => close.Of(extent.At(thing.PlaceIn(0)));
    }

    /// <summary>Whether all of it is seen there. What the player has bought for may have grown meanwhile, and need not fit any more.</summary>
    private bool Shows(CameraPilot camera, IImproved thing, Viewpoint view)
    {
        var close = ComeClose(camera);
        return visit.Things.Contains(thing) && view == visit.Stay!.End
            ? close.Covers(thing.PlaceIn(0), view)
            : FindCorners(thing).All(corner => close.Covers(corner, view));
    }

    /// <summary>Of all that is seen of it, now and in a moment: vehicles drive on.</summary>
    private static IEnumerable<Vector3> FindCorners(IImproved thing)
    {
        var extent = Extent.Of(thing);
        var (now, soon) = (extent.At(thing.PlaceIn(0)), extent.At(thing.PlaceIn(SecondsInSight)));
        return [now.Foot, now.Top, soon.Foot, soon.Top];
    }

    private CloseView ComeClose(CameraPilot camera) => new(camera, WindowService) { Room = Margin };

    private void Look(CameraPilot camera, IImproved thing, Func<Viewpoint> view)
    {
        var here = camera.Ahead;
        var seconds = TutorialService.LeadsPlayer ? SecondsInLesson : SecondsToLook;
        var stay = Leg.With(view, SecondsToGo, seconds) with
        {
            Lasts = () => thing is not VehiclesJoy && IsWindowOpen,
            Holds = SecondsBetweenThings,
            Subject = thing.SceneObject,
        };
        visit = ([.. visit.Things.Where(other => other != thing && Shows(camera, other, view())), thing], Now, stay);
        SignMap.ShowAlone(() => Host.Current.Canvas.FromWorld(thing.PlaceIn(0), camera.Mover.Camera), SecondsAlone);
        camera.Fly(stay, Leg.Exactly(here, SecondsBack));
    }
}
