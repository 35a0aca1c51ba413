using Engine;

namespace Shaftwell.Ui;

/// <summary>A colour as everything candy-like wears it: light above, its base below, and the dark lip under it.</summary>
public sealed record Tone(Colour Light, Colour Base, Colour Lip);
