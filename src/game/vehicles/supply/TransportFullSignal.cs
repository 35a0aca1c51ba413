using Contexts.Signals;
using Shaftwell.Production;

namespace Shaftwell.Vehicles;

/// <summary>A vehicle was loaded: whether it is full, and the building group that loaded it.</summary>
public sealed class TransportFullSignal : Signal<bool, UpgradeGroups>;
