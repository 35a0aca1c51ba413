using System.Numerics;
using Contexts.Injection;
using Engine.Events;
using Engine.Scene;
using Engine.Time;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Site;

/// <summary>
/// Brings a line to the island when its mine is bought, or at the start if it was bought before. Until then nothing of
/// the line is there but its land.
/// </summary>
/// <param name="land">Is built when the line comes.</param>
/// <param name="mine">What the player has to buy.</param>
/// <param name="create">Makes all that the line has, in the coordinates of the map.</param>
public sealed class ProdLineLockerView(LineLand land, UpgradeGroups mine, Func<SceneObject> create) : StartedView
{
    /// <summary>Seconds from the padlock's first move until clouds hide how the line comes.</summary>
    private const double OpeningTime = 1.1;

    private const double CloudTime = 3;
    private const int CloudCount = 50;
    private const int TreasureCount = 40;

    private static readonly Vector3 CloudSize = new(2.4f);

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    /// <summary>The line has come.</summary>
    public Event Revealed { get; } = new();

    protected override void InitHandler()
    {
        var building = GameFlowModel.GetBuilding(mine)!;

        if (building.Bought)
        {
            Reveal();
        }
        else
        {
            building.UnlockMineEvent.AddOnce(() => StartRoutine(Present()));
        }
    }

    /// <summary>Lets the player see it: the camera arrives, the padlock springs open, and there it is.</summary>
    private IEnumerator<Wait> Present()
    {
        // The camera sets off in this frame.
        yield return Wait.NextFrame;
        yield return Wait.Until(static () => CameraMovementByFingerInsideBounds.I is not { IsGliding: true });
        var place = land.Lock?.Position ?? default;
        land.Lock?.Player.Trigger(LandLock.Open);
        SoundManager.Instance?.PlaySound(Sounds.NewMine);
        yield return Wait.Seconds(OpeningTime);
        var (clouds, treasures) = (Clouds.BuildingDust(), Clouds.Coins(Palette.Of(land.Line)));
        var feast = new SceneObject("Feast") { clouds, treasures }.At(place);
        feast.Scale = CloudSize;
        SceneObject.Add(feast);
        clouds.Burst(CloudCount);
        treasures.Burst(TreasureCount);
        Reveal();
        yield return Wait.Seconds(CloudTime);
        feast.Destroy();
    }

    private void Reveal()
    {
        land.IsBuilt = true;
        SceneObject.Add(create());
        Revealed.Raise();
    }
}
