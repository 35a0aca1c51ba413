using Shaftwell.Production;
using Shaftwell.Ui;
using Contexts.Signals;

namespace Shaftwell.Upgrades;

/// <summary>
/// The player has bought all that a row has for him now: its last level, or under a held finger the last one that brought coins. Tells what it sells,
/// and how great a feast that deserves: the last level the greatest, whatever it brings.
/// </summary>
public sealed class RowPeakSignal : Signal<UnitModel, Feast>;
