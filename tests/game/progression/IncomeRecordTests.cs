using Shaftwell.Production;
using Shaftwell.Progression;
using Wicker.Models;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Progression;

/// <summary>Whoever earns more than at any earlier rank is told once, and how much sooner that was.</summary>
public sealed class IncomeRecordTests : IDisposable
{
    private const double SecondsOfFirstRank = 100;

    private readonly string folder = Directory.CreateTempSubdirectory("shaftwell-record").FullName;
    private readonly List<(IncomeRecord.Peak Last, IncomeRecord.Peak Now)> beaten = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void NewRankBeatsTheLastOneOnlyOnce()
    {
        double record;

        using (var game = Start())
        {
            game.Play(SecondsOfFirstRank);
            Improve(game, 2);
            record = game.Get<SoftCurrencyIncomeModel>().IncomePerMinute;
            game.Get<IPlayerModel>().Experience = game.Get<IPlayerModel>().ExpHi;
            game.Get<SwitchPrestigeSignal>().Dispatch();
            game.Play(20);
            Improve(game, 1);
            game.Host.Quit();
        }

        Assert.Empty(beaten);
        using var next = Start();
        next.Play(20);
        Improve(next, 2);
        var (last, now) = Assert.Single(beaten);
        Assert.Equal(record, last.Income, 0.01);
        Assert.True(now.Income > record);
        Assert.InRange(last.Seconds, SecondsOfFirstRank, SecondsOfFirstRank + 20);
        Assert.InRange(now.Seconds, 40, 70);
    }

    /// <summary>Nothing else holds up a fresh site.</summary>
    private static void Improve(GameRun game, int levels)
    {
        for (var i = 0; i < levels; i++)
        {
            foreach (var type in new[] { GoldMineExcavatorBw, GoldRefineryGoldBar, Gold_Dumper_1_Size, Gold_Lorry_1_Size })
            {
                game.Get<EnvironmentModel>().GetUnitModel(type)!.Buy(spendMoney: false);
            }
        }

        game.Play(0.1);
    }

    private GameRun Start()
    {
        var game = new GameRun(folder, hasSite: true);
        game.Get<IncomeRecord>().Beaten.Add((last, now) => beaten.Add((last, now)));
        game.Play(6);
        return game;
    }
}
