using Shaftwell.Production;
using Contexts.Signals;

namespace Shaftwell.Upgrades;

/// <summary>The player has bought all that a row gives him now. Tells of what.</summary>
public sealed class RowPeakSignal : Signal<UnitModel>;
