using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>Leads the player to a building: the camera flies there, and its tier window opens.</summary>
public sealed class ShowBuildingSignal : Signal<UpgradeGroups>;
