using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>Tells that the tier window of a building was left.</summary>
public sealed class SoftCurrencyTriggerSignal : Signal<UpgradeGroups>;
