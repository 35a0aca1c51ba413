using Contexts.Signals;

namespace Shaftwell.Progression;

/// <summary>The player knows how to reach a new rank.</summary>
public sealed class SavePrestigeTutorialDataSignal : Signal;
