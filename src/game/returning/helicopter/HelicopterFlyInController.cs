namespace Shaftwell.Returning;

/// <summary>Brings the helicopter.</summary>
public sealed class HelicopterFlyInController(VIPBonusView view, VIPBonusConfig config)
    : HelicopterFlyController(view.HelicopterView, view.InPath, config)
{
    protected override void Prepare()
    {
        Helicopter.Active = true;
        Helicopter.PropellersOn(isInFlight: true);
        Helicopter.WorldPosition = Track.PositionAt(0);
        Helicopter.WorldRotation = Looking.Along(Track.DirectionAt(0));
    }

    protected override Sequence Plan(Sequence flight, Phase startPhase)
    {
        var landing = Track.DistanceNearest(view.StartLandingPoint);

        if (startPhase == Phase.Flying)
        {
            flight.Then(FlyingAnim(0, landing));
        }

        return flight.Then(SlideAnim(landing, Track.Length, view.SceneObject.WorldRotation).With(Ease.OutQuad));
    }
}
