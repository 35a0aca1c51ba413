using Contexts.Signals;

namespace Shaftwell.Scene;

/// <summary>The site looks different now: models are made anew.</summary>
public sealed class ChangeSkinPackSignal : Signal;
