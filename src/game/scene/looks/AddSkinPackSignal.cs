using Contexts.Signals;

namespace Shaftwell.Scene;

/// <summary>The player owns another look of the site.</summary>
public sealed class AddSkinPackSignal : Signal;
