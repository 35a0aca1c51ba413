using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What the house of a refinery gets with what is bought there. Each upgrade has a thing of its own, which stays and grows, also with the next
/// house.
/// </summary>
internal static class RefineryFittings
{
    /// <summary>How high the first chimneys of each house are: they stand behind it, and look over its ridge.</summary>
    private static readonly float[] FirstChimneys = [6.5f, 10, 11, 11.6f];

    /// <summary>On its ridge, and then on its tower, where it covers nothing else.</summary>
    private static readonly Vector3[] Flags = [new(-4.2f, 5, -0.5f), new(-5.4f, 8.5f, -0.8f), new(-3.4f, 12.8f, -0.8f), new(-3.2f, 15.5f, -0.8f)];

    /// <summary>Of the chimneys, clear of the tower and of the belt that brings ore to the rubies.</summary>
    private static readonly Vector3[] Feet = [new(3.2f, Houses.PlinthHeight, -4.9f), new(5.9f, Houses.PlinthHeight, -4.9f)];

    /// <param name="house">Wears all of it.</param>
    /// <param name="refinery">Where it is bought.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static void Fit(Refinery house, Building refinery, Palette palette, int tier)
    {
        house.Add(Equipment.GoldFlag(Flags[tier - 1], 1.2f));

        // At the corner of the house it leaves the sign on the roof free, but that of the emeralds has a gate for its wagons there.
        var side = refinery == Line.Emerald.Refinery ? 0.15f : 2.7f;
        house.EquipFor(refinery.Leftovers, Stocks.Of(Stocks.DrawCountingHouse, palette, new(side, 4.1f)));

        // There the furnace shows how well it works.
        if (refinery == Line.Gold.Refinery)
        {
            return;
        }

        house.EquipFor(refinery.Speed, Chimneys.Of(Feet, () => palette.OfGear(tier), FirstChimneys[tier - 1], radius: 0.9f));

        if (refinery == Line.Diamond.Refinery)
        {
            house.EquipFor(UpgradeTypes.Diamond_ChanceToReceiveDoubleDiamondsAmount, Stocks.Of(Stocks.DrawStar, palette, new(-3.4f, 3.8f)));
            return;
        }

        house.EquipFor(refinery.OrePerProduct, Stocks.Of(Stocks.DrawTreasure, palette, new(-3.4f, 3.8f)));
    }
}
