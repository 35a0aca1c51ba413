using Contexts.Injection;
using Engine.Events;
using Engine.Time;
using Wicker.Models;
using Wicker.Services;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>
/// How many coins the site earns in a minute, worked out from the upgrades alone. Real vehicles earn about as much;
/// rewards that are paid in minutes of income count with this figure.
/// </summary>
public sealed class SoftCurrencyIncomeModel : Model
{
    private const float TapBoost = 1.1f;
    private const double TapBoostSeconds = 0.9;

    private float temporaryIncomeMultiplier = 1;
    private Routine? tapBoost;

    [Inject]
    public CoroutineProvider CoroutineProvider { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The income of a line was worked out again.</summary>
    public Event<BuildingsGroups> UpdateIncome { get; } = new();

    public GoldLineModel GoldProductionLine { get; } = new()
    {
        MineUnit = GoldMineExcavatorBw,
        RefineryUnit = GoldRefineryGoldBar,
        OrePerProductUnit = GoldMineGoldOre,
        RateUnit = ExchangeRateGold,
        OreTransport = new FleetTransport(Fleet.GoldDumpers)
        {
            LoadUnit = GoldMineExcavator,
            UnloadUnit = GoldRefineryDumpersUnloadSpeed,
            TravelThere = 5,
            TravelBack = 5,
        },
        ProductTransport = new FleetTransport(Fleet.GoldLorries) { TravelThere = 10, TravelBack = 10 },
    };

    public DiamondLineModel DiamondProductionLine { get; } = new()
    {
        MineUnit = Diamond_Mine_OreProductionPerMinute,
        RateUnit = ExchangeRateDiamond,
        OreTransport = new FleetTransport(Fleet.DiamondDumpers)
        {
            LoadUnit = Diamond_Mine_BulldozerLoadUnloadDuration,
            UnloadUnit = Diamond_Dumpers_UnloadSpeed,
            TravelThere = 5,
            TravelBack = 5,
        },
        ProductTransport = new FleetTransport(Fleet.DiamondLorries) { TravelThere = 10, TravelBack = 15 },
    };

    public RefineryLineModel RubyProductionLine { get; } = new()
    {
        MineUnit = ruby_mining_speed,
        RefineryUnit = ruby_refinery_speed,
        OrePerProductUnit = ruby_amount_in_ore,
        RateUnit = ExchangeRateRuby,
        OreTransport = new FleetTransport(Fleet.RubyDrones)
        {
            LoadUnit = ruby_drones_loading_speed,
            UnloadUnit = ruby_drones_unloading_speed,
            TravelThere = 14,
            TravelBack = 37,
        },
        ProductTransport = new FleetTransport(Fleet.RubyLorries) { TravelThere = 28, TravelBack = 24 },
    };

    public RefineryLineModel EmeraldProductionLine { get; } = new()
    {
        MineUnit = emerald_excavator_mining_speed,
        RefineryUnit = emerald_refinery_production_speed,
        OrePerProductUnit = emerald_amount_in_ore,
        RateUnit = ExchangeRateEmerald,
        OreTransport = new FleetTransport(Fleet.EmeraldTankers)
        {
            LoadUnit = emerald_tanker_loading_speed,
            UnloadUnit = emerald_tanker_unloading,
            TravelThere = 8,
            TravelBack = 40,
        },
        ProductTransport = new FleetTransport(Fleet.EmeraldLorries) { TravelThere = 28, TravelBack = 24 },
    };

    public double IncomePerMinute { get; private set; }

    public double IncomePerSecond => IncomePerMinute / 60;

    /// <summary>The figure at the top of the screen, which jumps up for a moment when a vehicle is tapped.</summary>
    public double IncomePerMinuteWithShortBoost => IncomePerMinute * temporaryIncomeMultiplier;

    [PostConstruct]
    public void PostConstruct() => EnvironmentModel.Update.Add(_ => Refresh());

    /// <summary>The income of a line, or of the whole site for everything else.</summary>
    public double GetProdLineIncome(BuildingsGroups group) => group switch
    {
        BuildingsGroups.GoldGroup => GoldProductionLine.IncomePerMin,
        BuildingsGroups.DiamondGroup => DiamondProductionLine.IncomePerMin,
        BuildingsGroups.RubyGroup => RubyProductionLine.IncomePerMin,
        BuildingsGroups.EmeraldGroup => EmeraldProductionLine.IncomePerMin,
        _ => IncomePerMinute,
    };

    /// <summary>Answers the tap on a vehicle; each further tap begins the moment anew.</summary>
    public void DoTemporaryIncomeBoost()
    {
        tapBoost?.Stop();
        tapBoost = CoroutineProvider.StartCoroutine(BoostForAMoment());
    }

    private IEnumerator<Wait> BoostForAMoment()
    {
        temporaryIncomeMultiplier = TapBoost;
        RefreshTotal();
        yield return Wait.Seconds(TapBoostSeconds);
        temporaryIncomeMultiplier = 1;
        RefreshTotal();
    }

    private void Refresh()
    {
        GoldProductionLine.Read(EnvironmentModel);
        Announce(BuildingsGroups.GoldGroup);
        GoldProductionLine.MiniMine.Read(EnvironmentModel);
        Announce(BuildingsGroups.GoldGroup);
        DiamondProductionLine.Read(EnvironmentModel);
        Announce(BuildingsGroups.DiamondGroup);
        RubyProductionLine.Read(EnvironmentModel);
        Announce(BuildingsGroups.RubyGroup);
        EmeraldProductionLine.Read(EnvironmentModel);
        Announce(BuildingsGroups.EmeraldGroup);
    }

    private void Announce(BuildingsGroups line)
    {
        UpdateIncome.Raise(line);
        RefreshTotal();
    }

    private void RefreshTotal()
    {
        IncomePerMinute = GoldProductionLine.IncomePerMin
            + DiamondProductionLine.IncomePerMin
            + RubyProductionLine.IncomePerMin
            + EmeraldProductionLine.IncomePerMin;
        Update.Raise("income_amount_changed");
    }
}
