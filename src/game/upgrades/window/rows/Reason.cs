using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Why something is worth its price, as short as a price has room for.</summary>
/// <param name="Text">Such as "Tier 3".</param>
/// <param name="Picture">Stands before it.</param>
public sealed record Reason(string Text, Sprite? Picture = null)
{
    /// <summary>The coins a minute that come as well. They are told below, since a price has room for one reason only.</summary>
    public double Gain { get; init; }

    /// <summary>More of something each minute. Its own picture says what that is: coins have a coin, and ore has ore.</summary>
    public static Reason More(Sprite goods, double perMinute) => new(AbilityText.OfIncome(perMinute), goods);
}
