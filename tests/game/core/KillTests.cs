using System.Diagnostics;
using Shaftwell.Production;

namespace GameTests.Core;

/// <summary>The real program, ended without a warning at moments that nobody chose.</summary>
public sealed class KillTests : RestartTests
{
    private const int Kills = 12;
    private const double FirstCoins = 1e12;
    private const int HighestRank = 30;

    private readonly Dictionary<string, int> bought = [];

    [Fact]
    public void EverythingBoughtIsThereAndNothingWasPaidForNothing()
    {
        var random = new Random(7);

        // A rich player buys without a pause, so that a kill may well hit a purchase.
        Write(new PlayerSave { Level = HighestRank, Soft = FirstCoins });

        for (var kill = 0; kill < Kills; kill++)
        {
            PlayAndKill(seed: kill, random.Next(1, 150));
            using var run = new GameRun(Folder, hasSite: true);
            run.Play(6);
            Assert.Empty(run.Errors);
            AssertEverythingIsThere(run, $"kill {kill}");
        }

        Assert.NotEmpty(bought);
    }

    /// <summary>What the levels and tiers cost that somebody has to buy to get here from a new game.</summary>
    private static double PriceOf(EnvironmentModel units, TiersModel tiers)
    {
        using var game = new GameRun();
        game.Play(6);
        var price = 0d;

        foreach (var unit in game.Get<EnvironmentModel>().Units.Where(unit => unit.Group != UpgradeGroups.WithoutGroup))
        {
            while (unit.Level < units.GetLevel(unit.Type))
            {
                price += unit.UpgradeCost;
                unit.Level++;
            }
        }

        return price + tiers.TierLevels.Sum(entry =>
            Enumerable.Range(2, entry.Value - 1).Sum(tier => tiers.GetPrice(entry.Key, tier)));
    }

    private void AssertEverythingIsThere(GameRun run, string when)
    {
        var units = run.Get<EnvironmentModel>();

        foreach (var unit in units.Units.Where(unit => bought.ContainsKey(unit.Key)))
        {
            Assert.True(
                unit.Level >= bought[unit.Key],
                $"{when}: {unit.Key} was bought up to {bought[unit.Key]} and came back with {unit.Level}");
        }

        var coins = run.Player.Coins;
        var mines = run.Get<GameFlowModel>().GetBuildings()
            .Where(static mine => mine.Bought)
            .Sum(static mine => mine.Cost);
        var owed = FirstCoins - mines - PriceOf(units, run.Get<TiersModel>());
        Assert.True(coins >= owed - 1, $"{when}: {coins} coins came back, but {owed} should be left");
    }

    private void PlayAndKill(int seed, int milliseconds)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "player.dll");
        using var player = Process.Start(new ProcessStartInfo(
            "dotnet",
            [program, "--data", Folder, "--seed", $"{seed}", "--minutes", "600"])
        {
            RedirectStandardOutput = true,
        })!;
        Task? kill = null;

        while (player.StandardOutput.ReadLine() is { } line)
        {
            kill ??= KillAfter(player, milliseconds);

            if (line.Split(' ') is ["bought", var key, var level])
            {
                bought[key] = int.Parse(level);
            }
        }

        player.WaitForExit();
    }

    private static async Task KillAfter(Process player, int milliseconds)
    {
        await Task.Delay(milliseconds);
        player.Kill();
    }
}
