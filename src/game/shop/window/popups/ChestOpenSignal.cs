using Contexts.Signals;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Opens a chest of the shop: a free one that the player has, or one that he pays for.</summary>
public sealed class ChestOpenSignal : Signal<ChestItem>;
