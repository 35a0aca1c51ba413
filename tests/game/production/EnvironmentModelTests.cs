/*
 * Checks how the game's set of units announces changes, takes back saved levels and describes the
 * units of the documents. The first three cases put units made by Unit into a fresh GameRun; the
 * numbers after the type act as abilities by level, counted from level 0. The last case calls
 * Start and reads the units the game then has. Changes are heard only once a frame ends, so
 * run.Play must come between a change and the check of what was heard.
 */
using Shaftwell.Production;
using static GameTests.Production.TestUnits;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Production;

public sealed class EnvironmentModelTests
{
    [Fact]
    public void ManyChangesOfAFrameAreAnnouncedOnceAtItsEnd()
    {
        using var run = new GameRun();
        var trading = Unit(ExchangeCoinsTrading, 1, 10, 20, 30);
        var mine = Unit(GoldMineLargeMine, 1, 2, 3);
        var units = run.Add(trading, mine);
        // Its ability is three times that of trading: level 2 of trading gives 20, hence the 60
        // expected below.
        units.Add(new ImitativeUnitModel(trading, ExchangeRateGold, "imitative", 3));
        var heard = new List<string>();
        units.Update.Add(change =>
        {
            heard.Add($"{change} {units.GetAbility(ExchangeRateGold)}");

            // Whoever changes something on hearing this is heard in the next frame.
            if (heard.Count == 1)
            {
                mine.Level = 2;
            }
        });

        trading.Level = 1;
        mine.Level = 1;
        trading.Level = 2;
        mine.Description = "new";
        Assert.Empty(heard);
        run.Play(0.05);
        // Three level changes on two units give one "level", read after the last of them: 60, not
        // the 30 that level 1 would give.
        Assert.Equal(["level 60", "description 60"], heard);
        run.Play(0.1);
        Assert.Equal(["level 60", "description 60", "level 60"], heard);
    }

    [Fact]
    public void OneListenerThatFailsKeepsNobodyFromHearingTheRest()
    {
        using var run = new GameRun();
        var mine = Unit(GoldMineLargeMine, 1, 2, 3);
        var units = run.Add(mine);
        var heard = new List<string>();
        // Added ahead of the recording listener, so that its exception has the chance to cut that
        // one off, on both kinds of change.
        units.Update.Add(change => throw new InvalidOperationException("no"));
        units.Update.Add(heard.Add);

        mine.Level = 1;
        mine.Description = "new";
        run.Play(0.05);
        Assert.Equal(["level", "description"], heard);
    }

    [Fact]
    public void SavedLevelsComeBackWithinWhatAUnitAllows()
    {
        using var run = new GameRun();
        var mine = Unit(GoldMineLargeMine, 1, 2, 3);
        var speed = Unit(GoldMineExcavatorBw, 1, 2, 3);
        mine.SetInitialLevel(1);
        var units = run.Add(mine, speed, Unit(GemsPerTime, 0, 1));
        units.Add(new ImitativeUnitModel(1, 1, RubyLorryAccelerationDuration, "imitative"));
        // A second unit of a type already present leaves the first one's entry and level in the
        // data as they were.
        units.Add(Unit(GoldMineLargeMine, 9));

        units.Restore(null);
        // Level 0 is below the initial level and comes back as 1, 77 is above the last of three
        // levels and comes back as 2, and a key without a unit is only logged.
        units.Restore(new Dictionary<string, int> { [mine.Key] = 0, [speed.Key] = 77, ["gone"] = 3 });

        Assert.Equal(
            new Dictionary<string, int> { ["GoldMineLargeMine"] = 1, ["GoldMineExcavatorBw"] = 2, ["GemsPerTime"] = 0 },
            units.GetData());
        Assert.Contains(run.Lines, line => line.Text == "Unsupported type of unit: gone. It was skipped");
    }

    [Fact]
    public void UnitsOfTheDocumentsKnowWhatTheyAre()
    {
        using var run = new GameRun();
        run.Start();
        var units = run.Get<EnvironmentModel>();

        Assert.Equal(108 + 10, units.Units.Count);
        Assert.Equal(1.4f, units.GetAbility(DiamondMineDumpersSpeed));
        var dumpers = units.GetUnitModel(GoldRefineryDumperAmount)!;
        Assert.Equal(
            ("gold_dumper_amount", UpgradeGroups.GoldMineWarehouse, "Sw_ui_icon_dumpers_amount_preview", "", 1),
            (dumpers.Key, dumpers.Group, dumpers.ImageSrc, dumpers.UpgradeName, dumpers.Level));
        var speedUp = units.GetUnitModel(emerald_tanker_auto_speedup)!;
        Assert.Equal(
            ("upgrade_emerald_refinery_skill_tittle_3", "upgrade_emerald_refinery_skill_description_3"),
            (speedUp.UpgradeName, speedUp.Description));
        Assert.Equal(0, units.GetLevel(Diamond_DumpersAmount));
        Assert.False(units.GetUnitModel(ExchangeRateGold)!.Buy(false));
    }
}
