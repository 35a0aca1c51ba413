using Shaftwell.Boosters;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using static Shaftwell.Boosters.BoosterApplyMethods;

namespace GameTests.Boosters;

public sealed class BoosterTests : RestartTests
{
    /// <summary>All boosters run, of each kind and on each number. Then the rank changes and the game is closed.</summary>
    [Fact]
    public void EveryUnitIsMultipliedOnceThroughRankUpAndRestart()
    {
        using (var game = Start())
        {
            game.Player.Level = 12;
            game.Get<IPrestigeService>().RecreateMissionsForLevel();
            game.Play(0.5);
            Own(game).ForEach(game.Get<IBoostersService>().Activate);
            AssertMultipliedOnce(game, boosters: 13);
            game.BeginNextRank();
            AssertMultipliedOnce(game, boosters: 14);
            game.Play(0.1);
        }

        for (var i = 0; i < 2; i++)
        {
            using var next = Start();
            Assert.Equal(13, next.Player.Level);
            Own(next);
            AssertMultipliedOnce(next, boosters: 14);
            Assert.Empty(next.Errors);
            next.Host.Quit();
        }
    }

    /// <summary>The player kills the game and comes back. What he had used stays used.</summary>
    [Fact]
    public void AbsenceTakesNothingAndAKillGivesNothingBack()
    {
        using (var game = Start())
        {
            var boosters = game.Get<IBoostersService>();
            var (timed, lasting, counted) = Own(game);
            boosters.Activate(timed);
            game.Play(50);
            Assert.InRange(timed.Lifetime, 49, 51);
            boosters.Activate(lasting);
            boosters.Activate(counted);
            boosters.LevelUp(counted);
            boosters.Consume(counted, 4);
            game.Host.Step(0.05);
            boosters.Extend(counted, 4, longest: 3);
            game.Host.Step(0.05);
        }

        using var next = Start(hoursLater: 1);
        var (oldTimed, oldLasting, oldCounted) = Own(next);
        Assert.InRange(oldTimed.Lifetime, 49, 51);
        Assert.True(oldLasting.IsRunning);
        Assert.Equal((1, 3f, 0.7f), (oldCounted.LevelIndex, oldCounted.Lifetime, next.PriceFactor()));
        next.Get<IBoostersService>().Consume(oldCounted, 7);
        next.Play(60);
        Assert.Equal((false, false, true), (oldTimed.IsRunning, oldCounted.IsRunning, oldLasting.IsRunning));
        Assert.Equal(1, next.PriceFactor(), 1e-6f);
    }

    /// <summary>Its document may be missing for one start, in which other boosters are saved.</summary>
    [Fact]
    public void BoosterThatNobodyTakesUpIsKeptWithItsDate()
    {
        var boosters = Array.ConvertAll([0, 1, 2], _ => Create(
            "Daily", BoosterTypes.Active, Percent, BoosterTargets.Value, [50], [10_000], WhileAway.GoesOn));

        for (var hour = 0; hour < 3; hour++)
        {
            using var game = Start(hoursLater: hour);

            if (hour != 1)
            {
                game.Get<IBoostersService>().ValidateBooster(boosters[hour]);
            }

            if (hour == 0)
            {
                game.Get<IBoostersService>().Activate(boosters[0]);
            }

            game.Get<SaveBoostersServiceSignal>().Dispatch();
            game.Play(0.1);
        }

        Assert.InRange(boosters[2].Lifetime, 2700, 2900);
    }

    /// <summary>From the press on, whether he gets there or turns back.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TimeStandsStillOnTheWayToANewRank(bool arrives)
    {
        using var game = Start();
        var booster = Own(game).Timed;
        var chests = game.Get<Shaftwell.Rewards.ChestRewardCollectionModel>();
        game.Get<IBoostersService>().Activate(booster);
        game.Get<SwitchPrestigeBtnPressedSignal>().Dispatch();
        chests.IsRewardingNow = true;
        game.Play(2);

        if (arrives)
        {
            game.Get<PrestigeSwitchedSignal>().Dispatch();
        }

        game.Play(30);
        Assert.InRange(booster.Lifetime, 98, 100);
        chests.IsRewardingNow = false;
        game.Play(10);
        Assert.InRange(booster.Lifetime, 88, 91);
    }

    [Fact]
    public void NothingIsLeftOfABoosterThatIsEndedEarly()
    {
        using var game = Start();
        var booster = Own(game).Timed;
        var told = new List<float>();
        booster.OnLifetimeChanged.Add(told.Add);
        game.Get<IBoostersService>().Activate(booster);
        game.Play(10);
        game.Get<IBoostersService>().Deactivate(booster);
        Assert.Equal((false, 0, 0), (booster.IsRunning, booster.Lifetime, told[^1]));
    }

    [Theory]
    [InlineData(Multiply, 3, 3)]
    [InlineData(Divide, 4, 0.25)]
    [InlineData(Percent, 25, 1.25)]
    [InlineData(Percent, -20, 0.8)]
    [InlineData(Percent, 0, 1)]
    [InlineData(Multiply, 0, 1)]
    [InlineData(Divide, 0, 1)]
    [InlineData(Percent, -100, 1)]
    public void NothingIsMultipliedByWhatCannotBeTakenBack(BoosterApplyMethods method, float value, float expected)
    {
        using var game = Start();
        var booster = Create("Odd", BoosterTypes.Passive, method, BoosterTargets.Price, [value], []);
        game.Get<IBoostersService>().Activate(booster);
        Assert.Equal(expected, game.PriceFactor(), 1e-6f);
        game.Get<IBoostersService>().Deactivate(booster);
        Assert.Equal(1, game.PriceFactor(), 1e-6f);
    }

    [Fact]
    public void WhoeverNamesNothingStaysIdle()
    {
        using var game = Start();
        var booster = new MiningBooster("Test");
        booster.SetCoreBoostData("Lost", BoosterTypes.Passive, Multiply, BoosterTargets.Value, [2], []);
        game.Get<IBoostersService>().Activate(booster);
        booster.SetMiningBoostData([(UpgradeTypes)9999], [], ["nonsense"]);
        game.Get<IBoostersService>().Activate(booster);
        Assert.False(booster.IsRunning);
        Assert.Equal(3, game.Errors.Count());
    }

    /// <summary>A booster of each kind, as a feature makes them at each start.</summary>
    private static OwnBoosters Own(GameRun game)
    {
        var own = new OwnBoosters(
            Create("Timed", BoosterTypes.Active, Percent, BoosterTargets.Value, [50], [100]),
            Create("Lasting", BoosterTypes.Passive, Multiply, BoosterTargets.Value, [3], []),
            Create("Counted", BoosterTypes.Consumable, Percent, BoosterTargets.Price, [-15, -30], [5]));
        own.ForEach(game.Get<IBoostersService>().ValidateBooster);
        return own;
    }

    private static MiningBooster Create(
        string id, BoosterTypes type, BoosterApplyMethods method, BoosterTargets target, float[] values, float[] durations,
        WhileAway whileAway = WhileAway.StandsStill)
    {
        var booster = new MiningBooster("Test", whileAway);
        booster.SetCoreBoostData(id, type, method, target, values, durations);
        booster.SetMiningBoostData([], [UpgradeGroups.GoldMine, UpgradeGroups.Exchange], []);
        return booster;
    }

    private static void AssertMultipliedOnce(GameRun game, int boosters)
    {
        var ranks = game.Get<PrestigeBoostersService>();
        Assert.Equal(boosters, ranks.GetUnlockedAmount());

        foreach (var unit in game.Get<EnvironmentModel>().GetRegister(UnitModelVariations.Upgradable).Values)
        {
            var isOwn = unit.Group is UpgradeGroups.GoldMine or UpgradeGroups.Exchange;
            var expected = ranks.Register
                .Where(booster => booster.IsRunning && booster.AffectedUpgradeTypes.Contains(unit.Type))
                .Aggregate(isOwn ? 4.5f : 1, (factor, booster) => factor * (1 + (booster.BoostValue / 100)));
            Assert.Equal(expected, unit.FactorOf(BoosterTargets.Value), 1e-4f);
            Assert.Equal(isOwn ? 0.85f : 1, unit.FactorOf(BoosterTargets.Price), 1e-4f);
        }
    }

    private GameRun Start(double hoursLater = 0) => new GameRun(Folder, hoursLater: hoursLater).Play(8);

    private sealed record OwnBoosters(MiningBooster Timed, MiningBooster Lasting, MiningBooster Counted)
    {
        public void ForEach(Action<MiningBooster> action) => Array.ForEach([Timed, Lasting, Counted], action);
    }
}
