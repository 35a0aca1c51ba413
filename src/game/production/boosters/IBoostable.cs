namespace Shaftwell.Production;

/// <summary>A model whose numbers boosters can change. Ask it with <see cref="Boostable"/>.</summary>
public interface IBoostable
{
    /// <summary>The factor for one of its numbers, or none if it has no such number.</summary>
    BoostModifierProvider? GetBoost(BoosterTargets target);
}
