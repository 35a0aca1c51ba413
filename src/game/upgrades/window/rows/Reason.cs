using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Why something is worth its price, as short as a price has room for.</summary>
/// <param name="Text">Such as "Tier 3".</param>
/// <param name="Picture">Stands before it.</param>
/// <param name="Other">Another purchase that it speaks of: a tap leads there.</param>
public sealed record Reason(string Text, Sprite? Picture = null, UnitModel? Other = null)
{
    /// <summary>How many coins a minute both bring, if it belongs together with that.</summary>
    public double Together { get; init; }
}
