using Contexts.Signals;

namespace Shaftwell.Scene;

/// <summary>
/// A house of the next tier, which the player has just bought, comes to the site. It tells where that stands, and where its name stands on
/// top of it.
/// </summary>
public sealed class ArrivalSignal : Signal<Vector3, Vector3>;
