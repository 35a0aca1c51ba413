using Contexts.Signals;

namespace Shaftwell.Rewards;

/// <summary>The player knows how to use what he keeps. The flag says that this must be kept even while a lesson holds back all saves.</summary>
public sealed class SaveInventoryTutorialDataSignal : Signal<bool>;
