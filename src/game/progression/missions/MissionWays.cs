using Shaftwell.Production;
using Shaftwell.Returning;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Progression;

/// <summary>
/// Takes the player to where he can do what a mission asks for: to the building that it names, or else to the one that
/// helps most.
/// </summary>
public sealed class MissionWays
{
    private const double SecondsToRead = 4;

    [Inject] public ShowBuildingSignal ShowBuildingSignal { get; set; } = null!;
    [Inject] public ShowShopSignal ShowShopSignal { get; set; } = null!;
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public CallingVehicle CallingVehicle { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public Prospects Prospects { get; set; } = null!;
    [Inject] public EnvironmentModel Units { get; set; } = null!;
    [Inject] public TiersModel Tiers { get; set; } = null!;
    [Inject] public Assortment Assortment { get; set; } = null!;
    [Inject] public WelcomeBonusService WelcomeBonus { get; set; } = null!;

    public static void ToBuilding(MissionWays ways, Mission mission) =>
        ways.Show(mission.Context.SingleBuilding ?? ways.Advice.MostHelpful);

    public static void ToNextTier(MissionWays ways, Mission mission) =>
        ways.Show(mission.Context.SingleBuilding ?? ways.NearestToNextTier ?? ways.Advice.MostHelpful);

    /// <summary>To the cheapest vehicle that counts: his warehouses sell much else.</summary>
    public static void ToWarehouse(MissionWays ways, Mission mission)
    {
        var vehicles = ways.Prospects.Steps.Where(step => mission.StepOf(step.Purchase) > 0);

        if (vehicles.MinBy(static step => step.Price) is { Purchase: var next })
        {
            ways.ShowBuildingSignal.Dispatch(next.Building.Group, next.Unit);
        }
        else
        {
            ways.Show((ways.Income.Bottleneck.Line ?? Line.Gold).Warehouse);
        }
    }

    public static void ToVehicle(MissionWays ways, Mission mission) => ways.CallingVehicle.Show();

    public static void ToManagers(MissionWays ways, Mission mission) =>
        ways.OpenWindowSignal.Dispatch<StaffCollectionView>(QueueOptions.Force, new StaffCollectionOptions());

    public static void ToChests(MissionWays ways, Mission mission) => ways.ShowShopSignal.Dispatch("gacha");

    public static void ToFastForwards(MissionWays ways, Mission mission) => ways.ShowShopSignal.Dispatch("sc_counter");

    /// <summary>Who has today's sees there when the next one comes.</summary>
    public static void ToDailyBonus(MissionWays ways, Mission mission) =>
        ways.OpenWindowSignal.Dispatch<DailyBonusWindowView>(QueueOptions.Force, DailyBonusWindowOptions.Today);

    /// <summary>It comes by itself to whoever was away, and nobody knows for how long unless he is told.</summary>
    public static void ToWelcomeBonus(MissionWays ways, Mission mission) =>
        ways.OpenWindowSignal.Dispatch<AlertView>(options: new AlertOptions
        {
            Message = Localization.GetTranslation(
                "missions_welcome_back", Timer.FormatRound(ways.WelcomeBonus.Config.TimeStartSeconds)),
            Picture = Icons.Clock,
            StayDuration = SecondsToRead,
        });

    private Building? NearestToNextTier => Assortment.Owned.Where(Assortment.AllowsNextTier)
        .MaxBy(building => Units.GetTierProgress(building.Group, Tiers.GetTierLevel(building.Group)));

    private void Show(Building building) => ShowBuildingSignal.Dispatch(building.Group);
}
