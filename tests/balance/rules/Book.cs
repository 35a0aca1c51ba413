using System.Text.Json;
using Engine.Storage;
using Player;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Wicker.Services;

namespace Balance.Rules;

/// <summary>The numbers of the game as the game itself reads them.</summary>
public sealed class Book : IDisposable
{
    private readonly StartedGame game = new(frame: 0.1, hasSite: false);

    /// <summary>Every rule there is.</summary>
    public static IReadOnlyList<IRule> Rules { get; } =
    [
        .. typeof(IRule).Assembly.GetTypes()
            .Where(type => type.IsClass && type.IsAssignableTo(typeof(IRule)))
            .OrderBy(type => type.Name)
            .Select(type => (IRule)Activator.CreateInstance(type)!),
    ];

    /// <summary>What the start-up found wrong.</summary>
    public IReadOnlyList<string> Complaints => game.Complaints;

    public EnvironmentModel Units => game.Get<EnvironmentModel>();

    public TiersModel Tiers => game.Get<TiersModel>();

    public TierHardlockModel Ranks => game.Get<TierHardlockModel>();

    public RewardService Wallet => game.Get<RewardService>();

    public IReadOnlyList<PersonModel> Managers => game.Get<IStaffCollectionModel>().StaffList;

    /// <summary>The units that are bought, which are all that the documents describe.</summary>
    public IEnumerable<UnitModel> Upgrades => Units.GetRegister(UnitModelVariations.Upgradable).Values;

    public UnitModel this[UpgradeTypes type] => Units.GetUnitModel(type)!;

    /// <summary>Every entry that breaks a rule, and what is wrong with it.</summary>
    public IReadOnlyList<string> Check(IRule rule)
    {
        try
        {
            return [.. rule.FindFaults(this)];
        }
        catch (JsonException exception)
        {
            return [exception.Message];
        }
    }

    /// <summary>A document that no model holds yet.</summary>
    public T Read<T>(string name)
    {
        try
        {
            return Json.Read<T>(game.Get<IRemoteConfig>().Get<string>(name)!)!;
        }
        catch (JsonException exception)
        {
            throw new JsonException($"{name}.json, {exception.Path}: {exception.Message}");
        }
    }

    /// <summary>Whether a building is there at a rank.</summary>
    public bool IsOpen(UpgradeGroups building, int rank) =>
        Building.Of(building).BoughtWith is not { } mine || rank >= Ranks.GetNextTierRank(mine.Group, 0);

    /// <summary>The highest tier that a building sells at a rank.</summary>
    public int HighestTier(UpgradeGroups building, int rank) =>
        Ranks.Tiers.TryGetValue(building, out var ranks)
            ? Math.Max(1, ranks.Count(needed => needed <= rank))
            : TiersModel.MaxTierLevel;

    /// <summary>The last level that a unit can be bought to at a rank.</summary>
    public int HighestLevel(UnitModel unit, int rank)
    {
        if (!IsOpen(unit.Group, rank))
        {
            return unit.InitialLevel;
        }

        var tier = HighestTier(unit.Group, rank);
        return Math.Max(unit.InitialLevel, unit.States.Count(state => state.Tier <= tier) - 1);
    }

    /// <summary>The income with everything that is sold at a rank, without managers and videos.</summary>
    public double HighestIncome(int rank)
    {
        var boosts = Booster.All(this).Where(booster => booster.UnlockAtLevel <= rank)
            .SelectMany(booster => booster.Boost.Affected_upgrade_types
                .Select(type => (Provider: BoosterOf(type), Factor: 1 + booster.Boost.Boost_values[0] / 100)))
            .ToList();
        boosts.ForEach(boost => boost.Provider.ApplyModifier(boost.Factor));
        var income = IncomeWith(unit => HighestLevel(unit, rank));
        boosts.ForEach(boost => boost.Provider.CancelModifier(boost.Factor, notify: true));
        return income;
    }

    /// <summary>The income of a new game.</summary>
    public double FirstIncome() => IncomeWith(unit => unit.InitialLevel);

    public void Dispose() => game.Dispose();

    private BoostModifierProvider BoosterOf(UpgradeTypes type) =>
        this[type].TryGetBoostModifierProvider(BoosterTargets.Value, out var provider)
            ? provider
            : throw new InvalidOperationException($"{type} cannot be boosted");

    private double IncomeWith(Func<UnitModel, int> level)
    {
        foreach (var unit in Upgrades)
        {
            unit.Level = level(unit);
        }

        game.Step();
        return game.Get<SoftCurrencyIncomeModel>().IncomePerMinute;
    }
}
