namespace Shaftwell.Scene;

/// <summary>Lets lamps flash one after the other, round and round.</summary>
internal sealed class DroneBeaconsManager(BeaconsSettings settings, IReadOnlyList<DroneLight> beacons)
    : Rhythm(settings.DelayBetweenLoops)
{
    protected override void Move(float share)
    {
        var round = settings.DelayBetweenLoops;

        for (var i = 0; i < beacons.Count; i++)
        {
            // The last lamps are still bright when the next round begins.
            var age = (share * round) - (i * settings.BeaconActivationDelay);
            beacons[i].EnableLight(age < 0 ? age + round : age);
        }
    }
}
