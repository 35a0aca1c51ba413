namespace Shaftwell.Returning;

/// <summary>Takes the helicopter away.</summary>
public sealed class HelicopterFlyOutController(VIPBonusView view, VIPBonusConfig config)
    : HelicopterFlyController(view.HelicopterView, view.OutPath, config)
{
    /// <summary>The seconds that the rotor needs before it can lift it.</summary>
    private const double WarmingUp = 1.5;

    protected override void Prepare() => Helicopter.PropellersOn();

    protected override Sequence Plan(Sequence flight, Phase startPhase)
    {
        var takenOff = Track.DistanceNearest(view.EndTakingOffPoint);

        if (startPhase == Phase.LandingOrTakingOff)
        {
            var ahead = Looking.Along(Track.DirectionAt(takenOff) with { Y = 0 });
            flight.Wait(WarmingUp).Then(SlideAnim(0, takenOff, ahead).With(Ease.InQuad));
        }

        return flight.Then(FlyingAnim(takenOff, Track.Length)).Then(() => Helicopter.Active = false);
    }
}
