using Contexts.Signals;

namespace Shaftwell.Rewards;

/// <summary>The player knows how to use what he keeps.</summary>
public sealed class SaveInventoryTutorialDataSignal : Signal;
