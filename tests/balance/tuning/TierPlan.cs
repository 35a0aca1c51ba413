namespace Balance.Tuning;

/// <summary>What the tiers of a building cost, and when they are sold.</summary>
/// <param name="First">The price of the building itself, if it has to be bought.</param>
/// <param name="Second">The price of its second tier. The others follow from it.</param>
/// <param name="Ranks">The rank of each tier.</param>
public sealed record TierPlan(double First, double Second, params int[] Ranks);
