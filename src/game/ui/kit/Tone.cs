namespace Shaftwell.Ui;

/// <summary>A colour as everything to press wears it: light above, its base below, a dark lip under it.</summary>
public sealed record Tone(Colour Light, Colour Base, Colour Lip);
