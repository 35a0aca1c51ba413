using Contexts.Signals;

namespace Shaftwell.Progression;

/// <summary>All is done for the next rank, and the whole site is about to rejoice.</summary>
public sealed class RankWonSignal : Signal;
