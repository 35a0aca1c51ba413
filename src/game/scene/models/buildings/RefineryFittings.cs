using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What the house of a refinery gets with what is bought there. Each upgrade has a thing of its own, which stays and grows, also with the next
/// house.
/// </summary>
internal static class RefineryFittings
{
    /// <summary>Its upgrades, as <see cref="ListShown"/> has them.</summary>
    private const int Production = 0, Unloading = 1, LessWaste = 2, Leftovers = 3, Twins = 4;

    /// <summary>How much farther the first chimneys rise than the ridge. They stand behind the house, and look over it.</summary>
    private const float OverRidge = 1.5f;

    /// <summary>How high the ridge of each house is.</summary>
    private static readonly float[] Ridges = [5, 8.5f, 9.5f, 10.1f];

    /// <summary>What is bought in a refinery and shows on its house. The furnace and the hoppers show themselves how well they work.</summary>
    public static UpgradeTypes[] ListShown(Building refinery) =>
        refinery == Line.Gold.Refinery ? [UpgradeTypes.None, UpgradeTypes.None, UpgradeTypes.None, refinery.Leftovers]
        : refinery == Line.Diamond.Refinery
            ? [refinery.Speed, UpgradeTypes.None, UpgradeTypes.None, refinery.Leftovers, UpgradeTypes.Diamond_ChanceToReceiveDoubleDiamondsAmount]
        : [refinery.Speed, refinery.Unloading, refinery.OrePerProduct, refinery.Leftovers];

    /// <param name="refinery">Wears all of it.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static void Fit(Refinery refinery, Palette palette, int tier)
    {
        var ridge = Ridges[tier - 1];
        var chimneys = new Vector3[] { new(0.9f, Houses.PlinthHeight, -4.9f), new(-2.1f, Houses.PlinthHeight, -4.9f) };
        refinery.EquipFor(Production, Chimneys.Of(chimneys, () => palette.OfGear(tier), ridge + OverRidge, radius: 1));
        refinery.EquipFor(Unloading, Stocks.Of(Stocks.DrawCrane, palette, new(5.2f, -1.6f)));
        refinery.EquipFor(LessWaste, Stocks.Of(Stocks.DrawTreasure, palette, new(-4.3f, 4.3f)));
        refinery.EquipFor(Leftovers, Stocks.Of(Stocks.DrawCoins, palette, new(-0.9f, 4.2f)));
        refinery.EquipFor(Twins, Stocks.Of(Stocks.DrawStar, palette, new(-4.3f, 4.3f)));
        refinery.Equip(Equipment.GoldFlag(new Vector3(2.2f, ridge, -0.8f), 2));
    }
}
