using Shaftwell.Production;
using Contexts.Signals;

namespace Shaftwell.Upgrades;

/// <summary>
/// The player has bought all that a row has for him now: its last level, or under a held finger the last one that brought coins. Tells what it sells.
/// </summary>
public sealed class RowPeakSignal : Signal<UnitModel>;
