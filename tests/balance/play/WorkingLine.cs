using Engine;
using Player;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Models;

namespace Balance.Play;

/// <summary>What came of a line that was left alone for a while.</summary>
/// <param name="Shown">Its figure of coins per minute.</param>
/// <param name="Earned">The coins that the exchange paid for its gems, per minute.</param>
/// <param name="Mine">Its mine at the end.</param>
/// <param name="Refinery">Its refinery at the end.</param>
public sealed record WorkingLine(double Shown, double Earned, OreMine Mine, RefineryStats Refinery)
{
    private const double Frame = 1 / 20d;

    /// <summary>Goods need so long to get all the way for the first time.</summary>
    private const double WarmUp = 240;

    /// <param name="line">The line.</param>
    /// <param name="vehicles">How many of each kind it has.</param>
    /// <param name="levelOf">The level of each other upgrade, as far as it goes.</param>
    /// <param name="minutes">How long it works.</param>
    public static WorkingLine Watch(Line line, int vehicles, Func<UnitModel, int> levelOf, int minutes)
    {
        Building[] mines = line.MiniMine is { } second ? [line.Mine, second] : [line.Mine];
        var folder = Directory.CreateTempSubdirectory("line").FullName;
        OwnedMines.Write(folder, mines.Select(static mine => mine.Group));
        using var host = new Host(new HostOptions { DataFolder = folder });
        var injector = Game.Begin(host, skipsLessons: true).Context.Injector;
        using var scope = host.Enter();

        while (!injector.Get<AppStateModel>().IsInitialized)
        {
            host.Step(Frame);
        }

        injector.Get<IPlayerModel>().Level = 12;
        var units = injector.Get<EnvironmentModel>();

        foreach (var unit in mines.Union(line.Chain).SelectMany(building => units.SelectUnitModelsByGroup(building.Group)))
        {
            var level = line.Warehouse.Fleets.Any(fleet => fleet.Amount == unit.Type) ? vehicles : levelOf(unit);

            while (unit.Level < level && !unit.IsMax)
            {
                unit.Buy(spendMoney: false);
            }
        }

        var exchange = host.Scene.First<ExchangeStats>()!;
        var earned = 0.0;
        Play(host, WarmUp);
        exchange.CoinsExchanged.Add(coins => earned += exchange.LatestGoods == line.Goods ? coins : 0);
        Play(host, minutes * 60);
        var shown = injector.Get<SoftCurrencyIncomeModel>().GetProdLineIncome(line.Group);
        var result = new WorkingLine(
            shown,
            earned / minutes,
            host.Scene.All<OreMine>().First(mine => mine.CapacityUnit == line.Mine.Capacity),
            host.Scene.All<RefineryStats>().First(refinery => refinery.Line == line));
        host.Quit();
        Directory.Delete(folder, true);
        return result;
    }

    private static void Play(Host host, double seconds)
    {
        for (var end = host.Clock.Time + seconds; host.Clock.Time < end;)
        {
            host.Step(Frame);
        }
    }
}
