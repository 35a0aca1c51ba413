using Contexts.Signals;

namespace Shaftwell.Scene;

/// <summary>
/// A house of the next tier, which the player has just bought, comes to the site. It tells what he shall see, one after the other: first the
/// greatest change, and then what comes with it. Of each it is the corner next to him, and the one farthest from him, where a name may stand.
/// </summary>
public sealed class ArrivalSignal : Signal<IReadOnlyList<(Vector3 Foot, Vector3 Top)>>;
