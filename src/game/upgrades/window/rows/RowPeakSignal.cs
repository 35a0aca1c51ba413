using Shaftwell.Production;
using Contexts.Signals;

namespace Shaftwell.Upgrades;

/// <summary>The player has bought all that a row gives him now, or all that is worth it. Tells of what, and whether there is no more of it.</summary>
public sealed class RowPeakSignal : Signal<UnitModel, bool>;
