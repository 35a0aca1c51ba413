using Contexts.Signals;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>A finger has come down on a price that the player can pay. It is about to buy the next level of this.</summary>
public sealed class PriceTouchedSignal : Signal<UnitModel>;
