using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>A building has a new stock.</summary>
public sealed class BuildingResourceSignal : Signal<double, UpgradeGroups>;
