using Contexts.Signals;

namespace Shaftwell.Scene;

/// <summary>The site changes its look, within this call: models are made anew.</summary>
public sealed class ChangeSkinPackSignal : Signal;
