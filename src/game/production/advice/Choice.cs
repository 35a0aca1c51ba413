namespace Shaftwell.Production;

/// <summary>What the player could spend his coins on.</summary>
/// <param name="Purchase">What he would buy first.</param>
/// <param name="Price">What all of it costs.</param>
/// <param name="Worth">
/// The coins a minute that come with it, or a part of what it may lead to. By this alone purchases are compared; what the player reads
/// is in the purchase.
/// </param>
/// <param name="Decisions">How often he has to choose what to buy for that.</param>
public sealed record Choice(Purchase Purchase, double Price, double Worth, int Decisions = 1);
