using Shaftwell.Production;
using static GameTests.Production.TestUnits;

namespace GameTests.Production;

public sealed class UnitModelTests
{
    [Theory]
    [InlineData(new[] { 10, 10, 10, 10 }, 40, new[] { 1, 1, 2, 4 })]
    [InlineData(new[] { -10, 10, 10, 10 }, 39, new[] { 2, 2, 2, 4 })]
    [InlineData(new[] { 6, 0, 0, 0 }, 6, new[] { 1, 1, 0, 0 })]
    [InlineData(new int[0], 100, new[] { 1, 1, 1, 2 })]
    [InlineData(new[] { 0, 0 }, 100, new[] { 1, 1, 1, 2 })]
    public void TiersDivideTheLevels(int[] tiers, int levels, int[] tierOfLevels0And5And10And30)
    {
        var unit = Unit(UpgradeTypes.GoldMineLargeMine);
        unit.Config.Ability = new GrowConfig { Method = GrowMethod.Plus, Init = 1, Step = 1 };
        unit.Config.Tiers = [.. tiers];
        using var run = new GameRun();
        run.Add(unit);

        Assert.Equal(levels - 1, unit.MaxLevel);

        foreach (var (level, tier) in new[] { 0, 5, 10, 30 }.Zip(tierOfLevels0And5And10And30))
        {
            if (tier > 0)
            {
                unit.Level = level;
                Assert.Equal((level, tier), (unit.Level, unit.State.Tier));
            }
        }
    }

    [Theory]
    [InlineData(1, 1, 0.5f)]
    [InlineData(2, 1, 1)]
    [InlineData(2, 2, 0)]
    [InlineData(3, 2, 1)]
    public void TierWithASingleLevelIsBoughtWithThat(int level, int tier, float progress)
    {
        var unit = Unit(UpgradeTypes.GoldMineLargeMine, 1, 2, 3, 4);
        unit.Config.Tiers = [3, 1];
        using var run = new GameRun();
        run.Add(unit);
        unit.Level = level;
        Assert.Equal(progress, unit.Progress(tier));
    }

    [Fact]
    public void LastLevelHasNoNextAndLevelsOutsideAreIgnored()
    {
        var unit = Unit(UpgradeTypes.GoldMineLargeMine, 1, 2, 4);
        using var run = new GameRun();
        run.Add(unit);
        var changes = new List<string>();
        unit.Update.Add(changes.Add);

        unit.Level = 2;
        unit.Level = 2;
        unit.Level = 3;
        unit.Level = -1;

        Assert.Equal(["level"], changes);
        Assert.Equal((4, 2, 0, 0), (unit.Ability, unit.PrevAbility, unit.NextAbility, unit.UpgradeCost));
        Assert.True(unit is { IsMax: true, NextTier: -1 });
        Assert.False(unit.CanBuy());
    }

    [Fact]
    public void BuyingPaysRaisesAndTellsEveryone()
    {
        var unit = Unit(UpgradeTypes.GoldMineLargeMine, 1, 2, 4);
        using var run = new GameRun();
        run.Add(unit);
        run.Player.Coins = 15;
        var bought = 0;
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(_ => bought++);
        run.Get<UpgradeTriggerSignal>().Add(() => bought++);

        Assert.True(unit.Buy(true));
        Assert.False(unit.Buy(true));
        Assert.Contains(run.Lines, line => line.Text.StartsWith("Cant buy."));
        Assert.True(unit.Buy(false));

        Assert.Equal((2, 5, 4), (unit.Level, run.Player.Coins, bought));
    }

    [Fact]
    public void ManagersAndBoostersMultiplyAbilityAndPrice()
    {
        var capacity = Unit(UpgradeTypes.GoldMineLargeMine, 1, 160, 480);
        var lorry = Unit(UpgradeTypes.Gold_Lorry_3_Size, 10, 20);
        using var run = new GameRun();
        run.Add(capacity, lorry);
        capacity.Level = 1;

        Hire(UpgradeTypes.GoldMineLargeMine, 1.3f);
        Hire(UpgradeTypes.GoldMineUpgradesCost, 1.2f);
        Hire(UpgradeTypes.GoldWarehouseLorryCapacity, 2);
        Assert.Equal((208, 624, 16), (capacity.Ability, capacity.MaxAbility, capacity.UpgradeCost));
        Assert.Equal(20, lorry.Ability);

        var changes = new List<string>();
        capacity.Update.Add(changes.Add);
        Assert.True(capacity.TryGetBoostModifierProvider(BoosterTargets.Value, out var ability));
        Assert.True(capacity.TryGetBoostModifierProvider(BoosterTargets.Price, out var price));
        Assert.False(capacity.TryGetBoostModifierProvider(BoosterTargets.None, out _));
        ability.ApplyModifier(2);
        price.ApplyModifier(0.5f);
        Assert.Equal((416, 8, 8), (capacity.Ability, capacity.UpgradeCost, capacity.PriceOf(1)));
        Assert.Equal(["", ""], changes);

        ability.CancelModifier(2, notify: true);
        Assert.Equal(208, capacity.Ability);
    }

    private static void Hire(UpgradeTypes skill, float effect)
    {
        var office = StaffHeadOffice.Instance;
        office.Coworkers.Add(new PersonModel
        {
            Assign = true,
            SkillEffect = [effect],
            Skill = new StaffSkill { Specialization = skill },
        });
        office.UpdateSkillEvent.Raise(skill);
    }
}
