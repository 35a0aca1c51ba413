using Contexts.Injection;
using Engine;
using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Progression;

/// <summary>
/// Takes the player to where he can do what a mission asks for: to the building that it names, or else to the one that
/// helps most.
/// </summary>
public sealed class MissionWays
{
    private const float CameraSpeed = 150;

    [Inject]
    public ShowBuildingSignal ShowBuildingSignal { get; set; } = null!;

    [Inject]
    public ShowShopSignal ShowShopSignal { get; set; } = null!;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public EnvironmentModel Units { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public TierHardlockModel TierHardlock { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlow { get; set; } = null!;

    public static void ToBuilding(MissionWays ways, Mission mission) =>
        ways.Show(mission.Context.SingleBuilding ?? ways.Advice.MostHelpful);

    public static void ToNextTier(MissionWays ways, Mission mission) =>
        ways.Show(mission.Context.SingleBuilding ?? ways.NearestToNextTier ?? ways.Advice.MostHelpful);

    public static void ToWarehouse(MissionWays ways, Mission mission) =>
        ways.Show((ways.Income.Bottleneck.Line ?? Line.Gold).Warehouse);

    /// <summary>A vehicle that he can still hurry.</summary>
    public static void ToVehicle(MissionWays ways, Mission mission)
    {
        if (Host.Current.Scene.All<IVehicleView>().FirstOrDefault(static vehicle => !vehicle.IsAccelerated) is { } slow)
        {
            CameraMovementByFingerInsideBounds.I?.MoveTo(slow.Position, CameraSpeed, worldPosition: true);
        }
    }

    public static void ToManagers(MissionWays ways, Mission mission) =>
        ways.OpenWindowSignal.Dispatch(OpenWindowRequest.For<StaffCollectionView>(QueueOptions.Force));

    public static void ToChests(MissionWays ways, Mission mission) => ways.ShowShopSignal.Dispatch("gacha");

    public static void ToFastForwards(MissionWays ways, Mission mission) => ways.ShowShopSignal.Dispatch("sc_counter");

    private Building? NearestToNextTier => Building.All
        .Where(building => !building.IsWarehouse && GameFlow.IsOwned(building) && CanGrow(building.Group))
        .MaxBy(building => Progress(building.Group));

    private bool CanGrow(UpgradeGroups group) => Tiers.GetTierLevel(group) is var tier
        && tier < TiersModel.MaxTierLevel && TierHardlock.TryGetNextTier(group, tier);

    private float Progress(UpgradeGroups group)
    {
        var tier = Tiers.GetTierLevel(group);
        return Units.GetUnitModelsByTier(group, tier, includeNextTier: true).Average(unit => unit.Progress(tier));
    }

    private void Show(Building building) => ShowBuildingSignal.Dispatch(building.Group);
}
