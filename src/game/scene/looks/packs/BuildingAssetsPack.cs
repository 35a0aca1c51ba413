using Engine.Assets;

namespace Shaftwell.Scene;

/// <summary>The models of a building that grows with its tier.</summary>
public sealed record BuildingAssetsPack(IReadOnlyList<RuleAddr> Rules) : ISkinPackAsset
{
    public IReadOnlyList<Template> GetPack() => [.. Rules.Select(static rule => rule.Model)];

    /// <summary>The number of the last model that a tier has reached.</summary>
    public int IndexFor(int tier) => Math.Max(0, Rules.Count(rule => rule.DisplayFromTierLevel <= tier) - 1);
}
