using Player;
using Shaftwell.Production;
using Wicker.Models;

namespace Balance.Play;

/// <summary>The real game in fast motion, played by somebody who wants to get on.</summary>
public sealed class Session : IDisposable
{
    private const double Frame = 1 / 30d;

    private readonly StartedGame game = new(Frame);
    private readonly SimulatedPlayer player;
    private readonly SoftCurrencyIncomeModel income;
    private double earned;
    private int purchases;
    private int minutes;

    /// <param name="rank">The rank that he plays at; it says which tiers are sold.</param>
    public Session(int rank)
    {
        player = new SimulatedPlayer(game.Host, game.Root);
        player.Bought += _ => purchases++;
        income = game.Get<SoftCurrencyIncomeModel>();
        game.Get<IPlayerModel>().Level = rank;
        game.Host.Scene.First<ExchangeStats>()!.CoinsExchanged.Add(coins => earned += coins);
    }

    public Minute PlayMinute()
    {
        var (earnedBefore, purchasesBefore) = (earned, purchases);
        var promised = 0.0;

        for (var end = game.Host.Clock.Time + 60; game.Host.Clock.Time < end;)
        {
            player.Act();
            game.Step();
            promised += income.IncomePerSecond * Frame;
        }

        return new Minute(
            ++minutes,
            income.IncomePerMinute,
            promised,
            earned - earnedBefore,
            purchases - purchasesBefore);
    }

    public void Dispose() => game.Dispose();
}
