using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Cameras;

/// <summary>
/// Takes the player back to where he was when a window or a lesson took the view from him. As soon as he moves the map himself, it is his
/// again.
/// </summary>
public sealed class CameraLoan : View, IUpdate
{
    /// <summary>A site that moved for longer would slip away under the player's finger.</summary>
    private const double SecondsBack = 0.4;

    private readonly HashSet<object> borrowers = [];

    /// <summary>Where the player was when the view was taken from him, unless he has moved the map himself since then.</summary>
    private Viewpoint? lent;

    private double returnTime;

    public static CameraLoan? I => Host.Current.Scene.FirstRunning<CameraLoan>();

    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    public required CameraPilot Pilot { get; init; }

    public UpdateOrder Order => UpdateOrder.Camera;

    /// <summary>Whether neither a finger nor anything else has the view.</summary>
    private bool IsFree => !Pilot.IsFlying && !Pilot.Mover.IsGliding && Host.Current.Input.Touches.Count == 0;

    /// <summary>Where the player is. Whoever has moved beside a window sees no more sea than elsewhere when that has gone.</summary>
    private Viewpoint Place => borrowers.Count == 0 ? Pilot.Ahead : Pilot.Ahead with { Window = null };

    /// <summary>Remembers where the player is, before the view is taken from him.</summary>
    public void Borrow(object borrower)
    {
        lent ??= Place;
        borrowers.Add(borrower);
    }

    /// <summary>Goes back there when nobody needs the view any more, unless the player has moved meanwhile.</summary>
    /// <param name="borrower">Who needs it no more.</param>
    /// <param name="after">Seconds in which there is still something to see.</param>
    public void Return(object borrower, double after = 0)
    {
        var place = Place;

        if (borrowers.Remove(borrower))
        {
            returnTime = Host.Current.Clock.Time + after;
            lent ??= borrowers.Count == 0 ? place : null;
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

    /// <summary>Takes the player home from where he was, or to a building itself, if he saw neither its foot nor its roof.</summary>
    public void ReturnTo(Vector3 foot, Vector3 roof)
    {
        if (!Shows(lent ?? Pilot.Ahead))
        {
            lent = Shows(Pilot.Home) ? Pilot.Home : new Viewpoint(foot, Pilot.Zoom.MaxZoom);
        }

        bool Shows(Viewpoint view) => Covers(Pilot.Frame(view), foot) || Covers(Pilot.Frame(view), roof);
        bool Covers(Viewpoint view, Vector3 place) => FreeCanvas.Site.Covers(Pilot.PlaceFrom(view, place));
    }

    public void Update()
    {
        if (lent is { } view && borrowers.Count == 0 && Host.Current.Clock.Time >= returnTime && IsFree)
        {
            lent = null;
            Pilot.Fly(new Leg(view, SecondsBack));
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
