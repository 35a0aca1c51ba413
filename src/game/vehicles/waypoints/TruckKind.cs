namespace Shaftwell.Vehicles;

/// <summary>The trucks that need no road, each with what happens at both ends of its way.</summary>
/// <param name="Haulage">The fleet whose looks, sizes and speeds they have.</param>
/// <param name="Load">Where they are loaded; without it a loader does that.</param>
/// <param name="Unload">Where they are unloaded.</param>
public sealed record TruckKind(Haulage Haulage, TruckPoint? Load, TruckPoint Unload)
{
    public static readonly TruckKind MiningTruck =
        new(Haulage.DiamondOre, null, TruckPoint.UnloadToDiamondFactoryTrigger);

    public static readonly TruckKind GoldShippingTruck = new(
        Haulage.GoldBars, TruckPoint.LoadGoldShippingTruckTrigger, TruckPoint.UnloadGoldShippingTruckTrigger);

    public static readonly TruckKind DiamondShippingTruck = new(
        Haulage.Diamonds, TruckPoint.LoadDiamondShippingTruckTrigger, TruckPoint.UnloadDiamondShippingTruckTrigger);
}
