using Contexts.Signals;

namespace Shaftwell.Rewards;

/// <summary>Leads into the shop, to the goods that its doors call by this name.</summary>
public sealed class ShowShopSignal : Signal<string>;
