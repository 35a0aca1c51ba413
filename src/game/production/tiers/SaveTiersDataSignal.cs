using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>A building has grown.</summary>
public sealed class SaveTiersDataSignal : Signal;
