using Contexts.Signals;

namespace Shaftwell.Rewards;

/// <summary>Tells that the player has too little of a currency for what he wants to pay.</summary>
public sealed class NotEnoughSignal : Signal<CurrencyType>;
