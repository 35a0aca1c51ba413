using Contexts.Signals;

namespace Shaftwell.Boosters;

/// <summary>A booster has begun, ended or run on.</summary>
public sealed class SaveBoostersServiceSignal : Signal;
