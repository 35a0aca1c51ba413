using Contexts.Signals;

namespace Shaftwell.Boosters;

/// <summary>A booster has begun, ended or run on. The flag says that this must be kept even while a lesson holds back all saves.</summary>
public sealed class SaveBoostersServiceSignal : Signal<bool>;
