using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What the house of a refinery gets with what is bought there. Each upgrade has a thing of its own, which stays and grows, also with the next
/// house.
/// </summary>
internal static class RefineryFittings
{
    /// <summary>How much farther the first chimneys rise than the ridge. They stand behind the house, and look over it.</summary>
    private const float OverRidge = 1.5f;

    /// <summary>How high the ridge of each house is.</summary>
    private static readonly float[] Ridges = [5, 8.5f, 9.5f, 10.1f];

    /// <summary>What is bought in a refinery and shows on its house. The furnace and the hoppers show themselves how well they work.</summary>
    public static UpgradeTypes[] ListShown(Building refinery) =>
        refinery == Line.Gold.Refinery ? [refinery.Leftovers]
        : refinery == Line.Diamond.Refinery ? [refinery.Speed, refinery.Leftovers, UpgradeTypes.Diamond_ChanceToReceiveDoubleDiamondsAmount]
        : [refinery.Speed, refinery.Unloading, refinery.OrePerProduct, refinery.Leftovers];

    /// <param name="house">Wears all of it.</param>
    /// <param name="refinery">Where it is bought.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static void Fit(Refinery house, Building refinery, Palette palette, int tier)
    {
        var ridge = Ridges[tier - 1];
        var chimneys = new Vector3[] { new(0.9f, Houses.PlinthHeight, -4.9f), new(-2.1f, Houses.PlinthHeight, -4.9f) };
        house.EquipFor(refinery.Speed, Chimneys.Of(chimneys, () => palette.OfGear(tier), ridge + OverRidge, radius: 1));
        house.EquipFor(refinery.Unloading, Stocks.Of(Stocks.DrawCrane, palette, new(5.2f, -1.6f)));
        house.EquipFor(refinery.OrePerProduct, Stocks.Of(Stocks.DrawTreasure, palette, new(-4.3f, 4.3f)));
        house.EquipFor(refinery.Leftovers, Stocks.Of(Stocks.DrawCoins, palette, new(-0.9f, 4.2f)));
        house.EquipFor(UpgradeTypes.Diamond_ChanceToReceiveDoubleDiamondsAmount, Stocks.Of(Stocks.DrawStar, palette, new(-4.3f, 4.3f)));
        house.Add(Equipment.GoldFlag(new Vector3(2.2f, ridge, -0.8f), 2));
    }
}
