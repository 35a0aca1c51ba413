using System.Numerics;
using Contexts.Signals;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Something that the player has just bought comes to a place of the site: a vehicle, or a house of the next tier. It tells how
/// great a feast that is.
/// </summary>
public sealed class ArrivalSignal : Signal<Vector3, Feast>;
