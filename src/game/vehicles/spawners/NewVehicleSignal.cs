using Contexts.Signals;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A vehicle that the player has just bought hangs over its road. It tells how large that is, and soon drives off.</summary>
public sealed class NewVehicleSignal : Signal<IImproved, Extent>;
