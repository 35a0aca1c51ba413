using Shaftwell.Scene;

namespace Shaftwell.Returning;

/// <summary>Light around the helipad: somebody waits there for the player.</summary>
public sealed class HelipadHighlightFXView() : RingOfLight("Highlight", radius: 5.9f);
