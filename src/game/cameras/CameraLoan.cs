using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Cameras;

/// <summary>
/// Takes the player back to where he was when a window or a lesson took the view from him. As soon as he moves the map himself, it is his
/// again.
/// </summary>
public sealed class CameraLoan : View, IUpdate
{
    private const double ShortestWay = 0.5;
    private const double LongestWay = 1.2;

    /// <summary>Units a second on the way back, as far as it takes neither less nor more time than that.</summary>
    private const float Speed = 60;

    private readonly HashSet<object> borrowers = [];

    /// <summary>Where the player was when the view was taken from him, unless he has moved the map himself since then.</summary>
    private Viewpoint? lent;

    private double returnTime;
    private double longestReturn;

    public static CameraLoan? I => Host.Current.Scene.FirstRunning<CameraLoan>();

    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    public required CameraPilot Pilot { get; init; }

    public UpdateOrder Order => UpdateOrder.Camera;

    /// <summary>Whether neither a finger nor anything else has the view.</summary>
    private bool IsFree => !Pilot.IsFlying && !Pilot.Mover.IsGliding && Host.Current.Input.Touches.Count == 0;

    /// <summary>Remembers where the player is, before the view is taken from him.</summary>
    public void Borrow(object borrower)
    {
        lent ??= Pilot.Ahead;
        borrowers.Add(borrower);
    }

    /// <summary>Goes back there when nobody needs the view any more, unless the player has moved meanwhile.</summary>
    /// <param name="borrower">Who needs it no more.</param>
    /// <param name="after">Seconds in which there is still something to see.</param>
    /// <param name="within">Seconds that the way takes at most.</param>
    public void Return(object borrower, double after = 0, double within = LongestWay)
    {
        if (borrowers.Remove(borrower))
        {
            longestReturn = within;
            returnTime = Host.Current.Clock.Time + after;

            // Whoever has moved beside a window sees no more sea than elsewhere when that has gone.
            lent ??= borrowers.Count == 0 ? Pilot.Ahead : null;
        }
    }

    /// <summary>There is more for the player to see here than where he was.</summary>
    public void Stay() => lent = null;

    /// <summary>Stays for what is in the middle now, unless the player sees that from where he was as well.</summary>
    public void StayIfNeeded()
    {
        if (lent is not { } view || !FreeCanvas.BetweenButtons.Covers(Pilot.PlaceFrom(Pilot.Frame(view), Pilot.Seen.Spot)))
        {
            Stay();
        }
    }

    /// <summary>Takes the player home from where he was, or to a place itself, if he did not see it.</summary>
    public void ReturnTo(Vector3 place)
    {
        if (!Shows(lent ?? Pilot.Ahead))
        {
            lent = Shows(Pilot.Home) ? Pilot.Home : new Viewpoint(place, Pilot.Zoom.MaxZoom);
        }

        bool Shows(Viewpoint view) => FreeCanvas.BetweenBars.Covers(Pilot.PlaceFrom(Pilot.Frame(view), place));
    }

    public void Update()
    {
        if (lent is { } view && borrowers.Count == 0 && Host.Current.Clock.Time >= returnTime && IsFree)
        {
            lent = null;
            var way = Vector3.Distance(Pilot.Frame(view).Spot, Pilot.Seen.Spot);
            Pilot.Fly(new Leg(view, Math.Min(Math.Max(way / Speed, ShortestWay), longestReturn)));
        }
    }

    protected override void Wake()
    {
        Follow(Pilot.Mover.Dragged, Stay);
        Follow(Pilot.Zoom.ZoomedByHand, Stay);
        Follow(Pilot.Hovered, Stay);
        Follow(TutorialService.OnTutorialBeginEvent, _ => Borrow(TutorialService));
        Follow(TutorialService.OnTutorialCompleteEvent, _ => Return(TutorialService));
    }
}
