using Contexts.Signals;

namespace Shaftwell.Core;

/// <summary>Sent once, when start-up has finished. Who may come later asks <see cref="AppStateModel"/> first.</summary>
public sealed class InitSignal : Signal;

/// <summary>Moves the loading screen's bar to so many percent.</summary>
public sealed class LoadingSignal : Signal<int>;

/// <summary>Asks for the clock's record to be written.</summary>
public sealed class SaveTimeDataSignal : Signal;
