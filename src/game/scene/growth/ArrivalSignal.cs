using System.Numerics;
using Contexts.Signals;

namespace Shaftwell.Scene;

/// <summary>Something that the player has just bought comes to a place of the site: a vehicle, or a house of the next tier.</summary>
public sealed class ArrivalSignal : Signal<Vector3>;
