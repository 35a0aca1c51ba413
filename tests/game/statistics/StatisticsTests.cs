/*
 * Sets unit levels, tiers and the player's rank directly in the models of a running game and
 * compares the statistics derived from them. Levels are mostly assigned rather than bought, so a
 * test can reach any state without coins or waiting. Where a figure is announced instead of asked
 * for, a short run.Play has to follow the change.
 */
using Shaftwell.Production;
using Shaftwell.Statistics;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Statistics;

public sealed class StatisticsTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly EnvironmentModel units;
    private readonly ProductionStatisticModel statistics;

    public StatisticsTests()
    {
        run.Play(6);
        units = run.Get<EnvironmentModel>();
        statistics = run.Get<ProductionStatisticModel>();
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void BuildingsAreDescribedByTheirUnits()
    {
        // Three dumpers carrying 45, 90 and 200 average about 111.7. The vehicle amount of 4
        // counts one more than these, since it covers the lorries too.
        units.GetUnitModel(GoldRefineryDumperAmount)!.Level = 3;
        var warehouse = statistics.UpdateFactoryStats(UpgradeGroups.GoldMineWarehouse);
        Assert.Equal((4, 2, (45 + 90 + 200) / 3d, 150), (
            warehouse.VehicleAmount, warehouse.Tier, warehouse.DumpersCapacity, warehouse.LorriesCapacity));

        // Nothing is bought there yet: an average over nothing is nothing.
        var diamonds = statistics.UpdateFactoryStats(UpgradeGroups.DiamondWarehouse);
        Assert.Equal((false, 5, 0, 0), (
            diamonds.IsUnlocked, diamonds.UnlockPrestigeLevel, diamonds.DumpersCapacity, diamonds.VehicleAmount));

        var mine = statistics.UpdateFactoryStats(UpgradeGroups.GoldMine);
        Assert.Equal((true, 90, 160, 4, 0, 1), (
            mine.IsUnlocked, mine.ProductionSpeed, mine.Capacity, mine.LoadingTime, mine.UnloadingTime, mine.Tier));
        // The exchange has no factory figures, which shows as WithoutGroup in the result.
        Assert.Equal(UpgradeGroups.WithoutGroup, statistics.UpdateFactoryStats(UpgradeGroups.Exchange).FactoryType);
    }

    [Fact]
    public void BuildingIsMaxedWhenItsTierIsFullAndNoRankOpensTheNext()
    {
        Assert.False(statistics.IsMaxedUpgrade(UpgradeGroups.GoldRefinery));

        foreach (var unit in units.SelectUnitModelsByGroup(UpgradeGroups.GoldRefinery))
        {
            // Fills the first tier exactly. At the starting rank that is the end, so the building
            // counts as maxed, until rank 3 opens the next tier and it no longer does.
            unit.Level = unit.AmountInTiers(1);
        }

        Assert.True(statistics.IsMaxedUpgrade(UpgradeGroups.GoldRefinery));
        run.Player.Level = 3;
        Assert.False(statistics.IsMaxedUpgrade(UpgradeGroups.GoldRefinery));

        run.Player.Level = 30;
        // In the highest tier with all units at their last level, even a high rank has nothing
        // more to open.
        run.Get<TiersModel>().TierLevels[UpgradeGroups.GoldRefinery] = TiersModel.MaxTierLevel;
        units.SelectUnitModelsByGroup(UpgradeGroups.GoldRefinery).ForEach(unit => unit.Level = unit.MaxLevel);
        Assert.True(statistics.IsMaxedUpgrade(UpgradeGroups.GoldRefinery));
    }

    [Fact]
    public void EachUpgradeFillsItsShareOfTheTier()
    {
        var sold = units.SelectUnitModelsByGroup(UpgradeGroups.GoldMine);
        // The tier is raised while the units stay where they were, so they lie below its start.
        // Progress must then be 0 and not negative.
        run.Get<TiersModel>().TierLevels[UpgradeGroups.GoldMine] = 3;

        // A damaged file may have lost what was bought for it.
        Assert.Equal(0, statistics.GetTierProgress(UpgradeGroups.GoldMine));
        // Having filled tier 2 is the very start of tier 3, hence still 0.
        sold.ForEach(unit => unit.Level = unit.AmountInTiers(2));
        Assert.Equal(0, statistics.GetTierProgress(UpgradeGroups.GoldMine));

        // Each unit is worth an equal share: with four units, the first one filled would give 0.25
        // and the second 0.5. Units stay at their maximum for the following rounds, so the sums
        // also show that a surplus in one does not make up for another.
        foreach (var (i, unit) in sold.Index())
        {
            unit.Level = unit.AmountInTiers(3);
            Assert.Equal((i + 1f) / sold.Count, statistics.GetTierProgress(UpgradeGroups.GoldMine), 3);

            // Older versions had more levels in a tier: so it may be ahead of its building.
            unit.Level = unit.MaxLevel;
            Assert.Equal((i + 1f) / sold.Count, statistics.GetTierProgress(UpgradeGroups.GoldMine), 3);
        }
    }

    [Fact]
    public void NoLineIsBestWhileOnlyTheGoldLineIsOpen()
    {
        Assert.False(statistics.TopProdLineIncome(BuildingsGroups.GoldGroup));
        // A line can only be best in comparison, so the answer changes once a second line is open,
        // though gold itself earns no more than before.
        run.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!.Bought = true;
        Assert.True(statistics.TopProdLineIncome(BuildingsGroups.GoldGroup));

        var heard = new List<string>();
        // The listener asks for the income while it is being told, so True means that the figure
        // is already there at that moment.
        statistics.ChangedProdLineIncome.Add(line => heard.Add($"{line} {statistics.GetCurrentIncome(line) > 0}"));
        // Three changes before one short play give a single announcement for the line, followed by
        // one for None, which stands for the whole.
        units.GetUnitModel(GoldRefineryGoldBar)!.Level++;
        units.GetUnitModel(GoldMineExcavatorBw)!.Level++;
        units.GetUnitModel(Gold_Dumper_1_Size)!.Level++;
        run.Play(0.05);
        Assert.Equal(["GoldGroup True", "None True"], heard);
    }

    /// <summary>It is the figure at the top of the screen, interest and lucky deals included.</summary>
    [Fact]
    public void PartsMakeUpTheWholeIncome()
    {
        // These two levels give the exchange an income of its own, without which the sum below
        // would not test that part.
        units.GetUnitModel(BonusCoinsPerTime)!.Level = 3;
        units.GetUnitModel(GoldMine_Exchange_MiracleDeal)!.Level = 2;
        run.Play(0.05);
        var total = statistics.GetCurrentIncome(BuildingsGroups.None);
        Assert.True(statistics.IncomeOfExchange > 0);
        Assert.Equal(run.Get<SoftCurrencyIncomeModel>().TotalPerMinute, total);
        Assert.Equal(total, Line.All.Sum(line => statistics.GetCurrentIncome(line.Group)) + statistics.IncomeOfExchange, 6);
    }

    [Fact]
    public void WarehouseSellsTheNextVehicleAndTheSizesOfThoseThatAreThere()
    {
        var slots = new WarehouseUpgrades(UpgradeGroups.GoldMineWarehouse, units).ByVehicleType[VehicleType.Dumper];
        units.GetUnitModel(GoldRefineryDumperAmount)!.Level = 2;

        // With two dumpers the first two slots sell their sizes. The third sells the next vehicle
        // through the amount unit, and the last two stay locked until it is there.
        Assert.Equal([true, true, true, false, false], slots.Select(slot => slot.IsUnlocked));
        Assert.Equal([true, true, false, false, false], slots.Select(slot => slot.IsAmountPurchased));
        Assert.Equal(
            [Gold_Dumper_1_Size, Gold_Dumper_2_Size, GoldRefineryDumperAmount],
            slots[..3].Select(slot => slot.ActiveUnit.Type));
        // An unlocked slot still needs coins before it can be bought.
        run.Player.Coins = 0;
        Assert.DoesNotContain(slots, slot => slot.CanBuy);
    }
}
