using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>A building has grown. The flag says that this must be kept even while a lesson holds back all saves.</summary>
public sealed class SaveTiersDataSignal : Signal<bool>;
