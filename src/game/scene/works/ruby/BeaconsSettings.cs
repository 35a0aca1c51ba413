namespace Shaftwell.Scene;

/// <summary>How the lamps around a landing deck flash, in seconds.</summary>
/// <param name="BeaconActivationDelay">From one lamp to the next.</param>
/// <param name="DelayBetweenLoops">From one round to the next.</param>
public sealed record BeaconsSettings(float BeaconActivationDelay = 0.172f, float DelayBetweenLoops = 2);
