using Contexts.Signals;

namespace Shaftwell.Core;

/// <summary>Sent once, when start-up has finished. Who may come later asks <see cref="AppStateModel"/> first.</summary>
public sealed class InitSignal : Signal;

/// <summary>Moves the loading screen's bar to so many percent.</summary>
public sealed class LoadingSignal : Signal<int>;
