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
    private const double SecondsToGo = 0.2;

    private const double SecondsBack = 0.5;

    /// <summary>Whoever taps calmly would see it go to and fro if it went sooner from a vehicle.</summary>
    private const double SecondsToLook = 4;

    /// <summary>So long no sign of a neighbour is beside it.</summary>
    private const double SecondsAlone = 1.8;

    /// <summary>The guide takes the view from there when she goes on.</summary>
    private const double SecondsInLesson = 5;

    /// <summary>Whoever taps one price after the other would only get dizzy if the view went on sooner.</summary>
    private const double SecondsBetweenThings = 0.6;

    /// <summary>Whoever buys here and there so fast is content to see it from afar, unless it is as small as a vehicle.</summary>
    private const double SecondsOfHaste = 2.6;

    /// <summary>What could be seen larger by so much is still seen well.</summary>
    private const float FarEnough = 1.3f;

    /// <summary>What needs a view larger by so much has grown out of it while he bought on.</summary>
    private const float Outgrown = 1.2f;

    /// <summary>Around it on the canvas: it leaps for joy, is larger from now on, and a word stands above it.</summary>
    private static readonly Area Margin = new(new Vector2(-20), new Vector2(20, 60));

    /// <summary>Where the view has gone for what he bought before.</summary>
    private Visit? visit;

    /// <summary>Goes to his latest purchase as soon as the view is free.</summary>
    private Routine? way;

    /// <summary>Lets his latest purchase rejoice, until that has begun.</summary>
    private Action? rejoicing;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public HandleOpenWindowSignal HandleOpenWindowSignal { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;
    [Inject] public NewVehicleSignal NewVehicleSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether he buys one thing right after the other.</summary>
    private bool IsHasty => visit is { IsOn: true } && Now < visit.Start + SecondsOfHaste;

    private bool IsWindowOpen => WindowService.TierWindow is { IsLeaving: false };

    /// <param name="better">What has become better.</param>
    /// <param name="rejoice">Lets it rejoice. Is called when the player sees it, or when the view has to go elsewhere before.</param>
    public void Show(IImproved better, Action rejoice)
    {
        StopWaiting();
        rejoicing = rejoice;

        way = StartRoutine(CameraPilot.I is { } camera && IsWindowOpen ? GoTo(camera, better, rejoice) : Stay());
    }

    protected override void InitHandler()
    {
        // The newest purchase has the view.
        Follow(ArrivalSignal, _ => StopWaiting());
        Follow(NewVehicleSignal, (_, _) => StopWaiting());
        Follow(HandleOpenWindowSignal, window =>
        {
            if (window is TierWindowView)
            {
                window.Leaving.Add(() =>
                {
                    if (!TutorialService.LeadsPlayer)
                    {
                        way?.Stop();
                        way = StartRoutine(Stay());
                    }
                });
            }
        });
    }

    private void StopWaiting()
    {
        way?.Stop();
        Rejoice();
    }

    private void Rejoice()
    {
        var rejoice = rejoicing;
        rejoicing = null;
        rejoice?.Invoke();
    }

    /// <summary>Whoever closes the window sees it from where he was, and the view goes back there.</summary>
    private IEnumerator<Wait> Stay()
    {
        yield return CameraPilot.Arrival;
        Rejoice();
    }

    private IEnumerator<Wait> GoTo(CameraPilot camera, IImproved better, Action rejoice)
    {
        var view = FindView(camera, better);

        if (!IsHere(view()))
        {
            // What is new takes its place before his eyes.
            var secondsUntilThere = camera.SecondsHeld + SecondsToGo;
            better.SceneObject.GetAllBelow<Extra>().ForEach(part => part.WaitInTheAir(secondsUntilThere));

            while (camera.SecondsHeld > 0)
            {
                yield return Wait.NextFrame;
            }

            view = FindView(camera, better);
        }

        var here = Look(camera, better, view);

        if (camera.IsOnItsWay)
        {
            yield return CameraPilot.Arrival;
        }

        Rejoice();

        if (TutorialService.LeadsPlayer)
        {
            // The guide closes the window, and then there is more room for what he has bought.
            yield return Wait.Until(() => !here.IsOn || WindowService.TierWindow == null);

            if (here.IsOn)
            {
                Look(camera, better, Approach(camera, better));
                yield return CameraPilot.Arrival;
                rejoice();
            }
        }
    }

    /// <summary>
    /// It would make the player dizzy if it went to and fro. So it stays as long as he sees the thing well from there, and if he is in haste goes
    /// where he sees that beside what he bought before. Otherwise it goes near to the thing.
    /// </summary>
    private Func<Viewpoint> FindView(CameraPilot camera, IImproved thing)
    {
        var near = Approach(camera, thing);

        if (visit is not { IsOn: true } here)
        {
            return near;
        }

        var (stay, close) = (here.StayFor(thing), ComeClose(camera));

        if (here.Things.Contains(thing) && near().Size > stay().Size * Outgrown)
        {
            return near;
        }

        if (here.Shows(thing, stay(), close) && (IsHasty || stay().Size <= near().Size * FarEnough))
        {
            return stay;
        }

        // From still further away a vehicle would be too small.
        if (!IsHasty || thing is VehiclesJoy)
        {
            return near;
        }

        var all = close.Of(Extent.Around([.. here.Things.Append(thing).SelectMany(CloseView.FindCorners)]).At(default));
        return here.Shows(thing, all, close) ? () => all : near;
    }

    private Func<Viewpoint> Approach(CameraPilot camera, IImproved thing)
    {
        var (close, extent) = (ComeClose(camera), CloseView.Measure(thing));
        return () => close.Of(extent.At(thing.PlaceIn(0)));
    }

    private CloseView ComeClose(CameraPilot camera) => new(camera, WindowService) { Room = Margin };

    private Visit Look(CameraPilot camera, IImproved thing, Func<Viewpoint> view)
    {
        var (end, close, back) = (view(), ComeClose(camera), Leg.Exactly(camera.Ahead, SecondsBack));
        var secondsToGo = !camera.IsOnItsWay && IsHere(end) ? 0 : SecondsToGo;
        var stay = Leg.With(view, secondsToGo, TutorialService.LeadsPlayer ? SecondsInLesson : SecondsToLook) with
        {
            Lasts = () => thing is not VehiclesJoy && IsWindowOpen,
            Holds = SecondsBetweenThings,
            Subject = thing.SceneObject,
        };
        var others = visit?.Things.Where(other => other != thing && visit.Shows(other, end, close)) ?? [];
        visit = new Visit(camera, stay, [.. others, thing]);
        SignMap.ShowAlone(() => Host.Current.Canvas.FromWorld(thing.PlaceIn(0), camera.Mover.Camera), SecondsAlone);
        camera.Fly(stay, back);
        return visit;
    }

    private bool IsHere(Viewpoint view) => visit is { IsOn: true } here && here.View == view;
}
