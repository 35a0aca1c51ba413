using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>
/// Takes the player near to the mine that he has just bought, and on to its refinery, before the view goes back to where he was. As soon as he
/// taps or moves the map, he has seen enough.
/// </summary>
/// <param name="mine">The mine, which opens meanwhile.</param>
internal sealed class MineTour(BuildingModel mine) : View
{
    private const double SecondsToMine = 0.5;

    /// <summary>Until its machines are at work, and the player has read what they earn.</summary>
    private const double SecondsAtMine = 3;

    private const double SecondsToFactory = 0.8;
    private const double SecondsAtFactory = 2;

    /// <summary>Half the height that a mine fills on a wide screen.</summary>
    private const float Size = 22;

    /// <summary>How much more height an upright screen needs to show as much from side to side.</summary>
    private const float UprightShare = 1.8f;

    [Inject] public Premiere Premiere { get; set; } = null!;

    protected override void Wake()
    {
        if (CameraPilot.I is { } camera)
        {
            StartRoutine(Fly(camera));
        }
    }

    private IEnumerator<Wait> Fly(CameraPilot camera)
    {
        Premiere.Begin(this);
        CameraLoan.I?.Borrow(this);

        if (mine.CameraPosOverFactory == Vector3.Zero)
        {
            // Its first train leaves there.
            camera.Fly(To(mine.CameraPosOverMine, SecondsToMine, SecondsAtMine + SecondsAtFactory));
        }
        else
        {
            camera.Fly(
                To(mine.CameraPosOverMine, SecondsToMine, SecondsAtMine),
                To(mine.CameraPosOverFactory, SecondsToFactory, SecondsAtFactory));
        }

        yield return Premiere.ShowUntil(() => !camera.IsFlying);
        camera.Land();
        CameraLoan.I?.Return(this);
        Premiere.End(this);
        Destroy();

        Leg To(Vector3 place, double secondsToGo, double secondsToStay) => Leg.Exactly(
            new(place - camera.Mover.SceneObject.WorldPosition, Size * (WideScreen.HasSides ? 1 : UprightShare)),
            secondsToGo,
            secondsToStay);
    }
}
