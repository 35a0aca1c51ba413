namespace Shaftwell.Upgrades;

/// <summary>Why something is worth its price, as short as a price has room for.</summary>
/// <param name="Text">Such as "Tier 3".</param>
/// <param name="Picture">Stands before it.</param>
public sealed record Reason(string Text, Sprite? Picture = null);
