namespace Shaftwell.Production;

/// <summary>One level of a unit.</summary>
/// <param name="Tier">The tier that the level belongs to, from 1.</param>
/// <param name="Price">The coins that reaching the level costs.</param>
/// <param name="Ability">What the level can do, before managers and boosters.</param>
public sealed record UnitStateModel(int Tier, double Price, double Ability);
