using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>A building says, many times a second, whether its stock has reached its capacity.</summary>
public sealed class BuildingFullSignal : Signal<bool, UpgradeGroups>;
