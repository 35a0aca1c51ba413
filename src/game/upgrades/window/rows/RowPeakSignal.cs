using Contexts.Signals;

namespace Shaftwell.Upgrades;

/// <summary>The player has bought all that a row gives him now.</summary>
public sealed class RowPeakSignal : Signal;
