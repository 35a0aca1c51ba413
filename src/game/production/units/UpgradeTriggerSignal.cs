using Contexts.Signals;

namespace Shaftwell.Production;

/// <summary>Some unit was bought. The helicopter waits for the next one.</summary>
public sealed class UpgradeTriggerSignal : Signal;
