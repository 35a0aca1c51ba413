using Contexts.Signals;

namespace Shaftwell.Core;

/// <summary>Asks for the clock's record to be written.</summary>
public sealed class SaveTimeDataSignal : Signal;

/// <summary>Asks for the settings of the tutorials to be written.</summary>
public sealed class SaveTutorialConfigSignal : Signal;
