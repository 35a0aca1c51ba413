using Contexts.Signals;

namespace Shaftwell.Scene;

/// <summary>
/// Something that the player has just bought comes to the site: a vehicle, or a house of the next tier. It tells where that stands, and
/// where its name stands on top of it.
/// </summary>
public sealed class ArrivalSignal : Signal<Vector3, Vector3>;
