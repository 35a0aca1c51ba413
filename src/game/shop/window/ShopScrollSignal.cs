using Contexts.Signals;

namespace Shaftwell.Shop;

/// <summary>Takes the open shop to what the player has come for; says from where he comes.</summary>
public sealed class ShopScrollSignal : Signal<string>;
