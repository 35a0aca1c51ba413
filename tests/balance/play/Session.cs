using Engine;
using Player;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Models;

namespace Balance.Play;

/// <summary>The real game in fast motion, played by somebody who wants to get on.</summary>
public sealed class Session : IDisposable
{
    private const double Frame = 1 / 30d;

    private readonly string folder = Directory.CreateTempSubdirectory("balance").FullName;
    private readonly Host host;
    private readonly SimulatedPlayer player;
    private readonly SoftCurrencyIncomeModel income;
    private double earned;
    private int purchases;
    private int minutes;

    /// <param name="rank">The rank that he plays at; it says which tiers are sold.</param>
    public Session(int rank)
    {
        host = new Host(new HostOptions { DataFolder = folder });
        var game = Game.Begin(host, skipsLessons: true);
        var injector = game.Context.Injector;
        player = new SimulatedPlayer(host, game);
        player.Bought += _ => purchases++;
        income = injector.Get<SoftCurrencyIncomeModel>();
        using var scope = host.Enter();

        while (!injector.Get<AppStateModel>().IsInitialized)
        {
            host.Step(Frame);
        }

        injector.Get<IPlayerModel>().Level = rank;
        host.Scene.First<ExchangeStats>()!.CoinsExchanged.Add(coins => earned += coins);
    }

    public Minute PlayMinute()
    {
        using var scope = host.Enter();
        var (earnedBefore, purchasesBefore) = (earned, purchases);
        var promised = 0.0;

        for (var end = host.Clock.Time + 60; host.Clock.Time < end;)
        {
            player.Act();
            host.Step(Frame);
            promised += income.IncomePerSecond * Frame;
        }

        return new Minute(
            ++minutes,
            income.IncomePerMinute,
            promised,
            earned - earnedBefore,
            purchases - purchasesBefore);
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, true);
    }
}
