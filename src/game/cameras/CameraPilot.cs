using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Cameras;

/// <summary>
/// Moves the view when the player has not asked for it, such as down on a fresh site. As soon as he moves the map himself, it is his again.
/// </summary>
public sealed class CameraPilot : View, IUpdate
{
    /// <summary>Sea beyond the last mine. More of it would only be empty on a wide screen.</summary>
    public const float EasternEdge = 209.5f;

    /// <summary>The same beside the gold line.</summary>
    private const float WesternEdge = -107.5f;

    /// <summary>The gold line fills an upright screen, with a hand's breadth of sea below it.</summary>
    private static readonly Vector3 GoldLine = new(-40.5f, 0, -39);

    /// <summary>Where the gold line ends towards the land.</summary>
    private const float EndOfGoldLine = -6.5f;

    private readonly Queue<Leg> legs = [];
    private Viewpoint legStart;
    private double legStartTime;
    private Vector2? fingerStart;
    private bool wasHome;

    public static CameraPilot? I => Host.Current.Scene.FirstRunning<CameraPilot>();

    /// <summary>
    /// Waits until the player sees what the view has set off to: nothing far away shall rejoice before. Where nothing moves the view, or he has taken
    /// it himself, that is now.
    /// </summary>
    public static Wait Arrival => Wait.Until(static () => I is not { IsOnItsWay: true });

    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    public required CameraMovementByFingerInsideBounds Mover { get; init; }

    public required CameraMobilePinchZoom Zoom { get; init; }

    public bool IsFlying => legs.Count > 0;

    /// <summary>Whether the player does not see yet what he is going to see.</summary>
    public bool IsOnItsWay => Mover.IsGliding || (IsFlying && !IsThere);

    /// <summary>Whether it goes on by itself, so that nobody could hit what is at the edge of the view.</summary>
    public bool IsPassing => legs.TryPeek(out var leg) && (HasMoreToShow || leg.Lasts?.Invoke() != true);

    /// <summary>What it shows, if that is a single thing.</summary>
    public SceneObject? Subject => legs.TryPeek(out var leg) ? leg.Subject : null;

    /// <summary>Whether it is on its way to something that it is going to show for a while.</summary>
    public bool HasMoreToShow => legs.Skip(IsThere ? 1 : 0).Any(static leg => leg.Stays);

    /// <summary>How long the next purchase still has to wait for the view.</summary>
    public double SecondsHeld => legs.TryPeek(out var leg) ? Math.Max(0, legStartTime + leg.Holds - Host.Current.Clock.Time) : 0;

    /// <summary>Where the game begins: the gold line stands in the middle of what the buttons of the screen leave free.</summary>
    public Viewpoint Home => new(GoldLine, Zoom.MaxZoom);

    /// <summary>Where the player is, or is about to be. It may be kept: home is home in a window of any shape.</summary>
    public Viewpoint Here => IsHome ? Home : Seen;

    /// <summary>Where he will be when the view has come to rest.</summary>
    public Viewpoint Ahead => legs.LastOrDefault()?.End ?? Here;

    /// <summary>How deep the ground looks, in shares of its depth: it is seen from the side.</summary>
    public float Slant => -Mover.Camera.SceneObject.WorldForward.Y;

    /// <summary>It shows something at once, and where the player was is no longer what it was.</summary>
    public Event Hovered { get; } = new();

    public UpdateOrder Order => UpdateOrder.Camera;

    private bool IsThere => legs.TryPeek(out var leg) && Host.Current.Clock.Time >= legStartTime + leg.SecondsToGo;

    private bool IsHome =>
        !IsFlying && Frame(Home) is var home && Seen.Size == home.Size && Vector3.Distance(Seen.Spot, home.Spot) < 0.1f;

    /// <summary>What is in the middle of the window, or is about to be.</summary>
    internal Viewpoint Seen => new(Mover.Spot, Zoom.Target) { Window = Host.Current.Screen.Size };

    /// <summary>
    /// Where a lesson looks to show a place from afar. Beside the guide of a wide screen there is room for the whole gold
    /// line: it stays in view, from the pit to the exchange, whichever part of it she speaks of.
    /// </summary>
    public static Vector3 Overlook(Vector3 spot) =>
        WideScreen.HasSides && spot.X < EndOfGoldLine ? spot with { Z = GoldLine.Z } : spot;

    /// <summary>
    /// How far the camera has to look past a thing for that to be seen at another place of the canvas than its middle.
    /// </summary>
    /// <param name="place">Where it shall be seen.</param>
    /// <param name="size">The size of the view then.</param>
    public Vector3 WayPast(Vector2 place, float size) => new Vector3(-place.X, 0, place.Y / Slant) * Zoom.UnitAt(size);

    /// <summary>Where on the canvas a place of the world is seen from somewhere.</summary>
    public Vector2 PlaceFrom(Viewpoint view, Vector3 place)
    {
        var (canvas, camera) = (Host.Current.Canvas, Mover.Camera);
        var way = canvas.FromWorld(place, camera) - canvas.FromWorld(view.Spot, camera);
        return way * (Zoom.Size / view.Size);
    }

    /// <summary>Shows something at once, also from higher than the player can go, and stays there until it is sent on.</summary>
    public void Hover(Viewpoint view)
    {
        Hovered.Raise();
        Show(Frame(view));
        Fly(new Leg(view, double.MaxValue));
    }

    /// <summary>Whether it still goes there, or stays.</summary>
    public bool IsOn(Leg? leg) => leg != null && legs.Contains(leg);

    /// <summary>
    /// Sets off from what is seen now. Whoever flies last has the view, so he has to know who goes before him: the player's own finger, which ends
    /// each flight, then a lesson, then a new vehicle, until that has come down (<see cref="SecondsHeld"/>), then the latest purchase, and at last
    /// the building whose window is open.
    /// </summary>
    public void Fly(params ReadOnlySpan<Leg> way)
    {
        legs.Clear();
        fingerStart = null;

        foreach (var leg in way)
        {
            legs.Enqueue(leg);
        }

        BeginLeg();

        // The next picture already shows that it has set off, also on a slow machine.
        legStartTime -= Host.Current.Clock.Delta;
    }

    /// <summary>Ends the flight where it is.</summary>
    public void Land()
    {
        if (IsFlying)
        {
            legs.Clear();
            Zoom.Land();
        }
    }

    public void Update()
    {
        if (legs.TryPeek(out var leg))
        {
            GoOn(leg);
        }

        wasHome = IsHome;
    }

    protected override void Wake()
    {
        Follow(Host.Current.Screen.Resized, FitWindow);
        GoHome();
    }

    /// <summary>Brings a place as near to the middle of the window as too much sea allows, unless the player stood there.</summary>
    internal Viewpoint Frame(Viewpoint view)
    {
        if (view.Window == Host.Current.Screen.Size)
        {
            return view;
        }

        // It may have been kept while the window has changed its shape.
        if (view == Home)
        {
            view = view with { Size = Zoom.Overview };
        }

        // A tall window shows more, and there is more ground than its picture is high.
        var halfHeight = view.Size * Mover.Camera.Size / Zoom.Size;
        var halfWidth = halfHeight * Mover.Camera.Aspect;
        var x = MathF.Max(MathF.Min(view.Spot.X, EasternEdge - halfWidth), WesternEdge + halfWidth);
        var halfDepth = halfHeight / Slant;
        var reach = MathF.Max(0, Mover.MapBoundsHalfSize.Y - halfDepth);
        var middle = CameraRig.Middle.Z;
        return view with { Spot = view.Spot with { X = x, Z = Math.Clamp(view.Spot.Z, middle - reach, middle + reach) } };
    }

    private void GoHome()
    {
        Show(Frame(Home));
        Zoom.Land();
        wasHome = true;
    }

    private void FitWindow()
    {
        legStart = Frame(legStart);

        if (wasHome)
        {
            GoHome();
        }
    }

    private void Show(Viewpoint view)
    {
        Zoom.Fly(view.Size);
        Mover.SetPosition(view.Spot + Mover.SceneObject.WorldPosition);
    }

    private void BeginLeg()
    {
        legStart = new Viewpoint(Mover.CameraRoot.WorldPosition - Mover.SceneObject.WorldPosition, Zoom.Size);
        legStartTime = Host.Current.Clock.Time;
    }

    private void GoOn(Leg leg)
    {
        if (IsTaken())
        {
            Land();
            Mover.Dragged.Raise();
            return;
        }

        if (Mover.IsGliding)
        {
            Land();
            return;
        }

        var seconds = Host.Current.Clock.Time - legStartTime;
        var share = seconds < leg.SecondsToGo ? (float)(seconds / leg.SecondsToGo) : 1;
        var end = leg.End;

        // Whoever has tapped sees at once that it answers.
        Show(legStart.Towards(leg.IsExact ? end : Frame(end), Ease.OutQuad.At(share)));

        if (!leg.IsOver(seconds))
        {
            return;
        }

        legs.Dequeue();
        BeginLeg();

        if (!IsFlying)
        {
            Zoom.Land();
        }
    }

    /// <summary>Whether the player moves the map himself. What he only taps may go on moving.</summary>
    private bool IsTaken()
    {
        var input = Host.Current.Input;

        if (TutorialService.LeadsPlayer || UiDetector.IsPointerOverUiObject)
        {
            return false;
        }

        if (input.Touches.Count != 1)
        {
            fingerStart = null;
            return input.Touches.Count > 1 || input.Wheel != 0;
        }

        var finger = input.Touches[0].Position;
        fingerStart ??= finger;
        return Vector2.Distance(finger, fingerStart.Value) > Host.Current.Pointers.DragThreshold;
    }
}
