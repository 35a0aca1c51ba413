using Player;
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
    /// <summary>Goods need so long to get all the way for the first time.</summary>
    private const double WarmUp = 240;

    /// <param name="line">The line.</param>
    /// <param name="vehicles">How many of each kind it has.</param>
    /// <param name="levelOf">The level of each other upgrade, as far as it goes.</param>
    /// <param name="minutes">How long it works.</param>
    public static WorkingLine Watch(Line line, int vehicles, Func<UnitModel, int> levelOf, int minutes)
    {
        Building[] mines = line.MiniMine is { } second ? [line.Mine, second] : [line.Mine];
        using var game = new StartedGame(frame: 1 / 20d, mines: mines.Select(static mine => mine.Group));
        game.Get<IPlayerModel>().Level = 12;
        var units = game.Get<EnvironmentModel>();

        foreach (var unit in mines.Union(line.Chain).SelectMany(building => units.SelectUnitModelsByGroup(building.Group)))
        {
            var level = line.Warehouse.Fleets.Any(fleet => fleet.Amount == unit.Type) ? vehicles : levelOf(unit);

            while (unit.Level < level && !unit.IsMax)
            {
                unit.Buy(spendMoney: false);
            }
        }

        var scene = game.Host.Scene;
        var exchange = scene.First<ExchangeStats>()!;
        var earned = 0.0;
        game.Play(WarmUp);
        exchange.CoinsExchanged.Add(coins => earned += exchange.LatestGoods == line.Goods ? coins : 0);
        game.Play(minutes * 60);
        return new WorkingLine(
            game.Get<SoftCurrencyIncomeModel>().GetProdLineIncome(line.Group),
            earned / minutes,
            scene.All<OreMine>().First(mine => mine.CapacityUnit == line.Mine.Capacity),
            scene.All<RefineryStats>().First(refinery => refinery.Line == line));
    }
}
