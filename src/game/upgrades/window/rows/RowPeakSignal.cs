using Shaftwell.Production;
using Contexts.Signals;

namespace Shaftwell.Upgrades;

/// <summary>The player has bought the last level that a row has for him now. Tells of what.</summary>
public sealed class RowPeakSignal : Signal<UnitModel>;
