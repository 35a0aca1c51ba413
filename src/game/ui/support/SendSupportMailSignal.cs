using Contexts.Signals;

namespace Shaftwell.Ui;

/// <summary>Prepares a mail to the support.</summary>
public sealed class SendSupportMailSignal : Signal;
