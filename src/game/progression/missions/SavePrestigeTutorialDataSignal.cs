using Contexts.Signals;

namespace Shaftwell.Progression;

/// <summary>The player knows how to reach a new rank. The flag says that this must be kept even while a lesson holds back all saves.</summary>
public sealed class SavePrestigeTutorialDataSignal : Signal<bool>;
