using Engine;
using Engine.Time;
using Player;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Wicker.Models;

namespace Balance.Play;

/// <summary>
/// The whole way through the ranks, months of it in a minute or two: the real game without its island, where no vehicle
/// has to drive. He is paid what the income figure promises, and his taps on vehicles are only counted.
/// </summary>
/// <param name="visits">How often he comes each day; with 0 he never leaves.</param>
/// <param name="seed">Decides what is in his chests.</param>
public sealed class Career(int visits, int seed) : IDisposable
{
    /// <summary>A longer one would not count in full.</summary>
    private const double Frame = Clock.LongestFrame;

    private const double SecondsBetweenTaps = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("career").FullName;

    private readonly Visits? calendar = visits > 0 ? new Visits(visits) : null;
    private readonly List<RankReached> ranks = [];
    private readonly HashSet<int> busyMinutes = [];

    /// <summary>Taken once a minute in this rank: for how many minutes his site would have to work for the coins that he has.</summary>
    private readonly List<double> savings = [];

    private double played;
    private int purchases;

    /// <summary>What he has been paid in this rank, and how much of that came beside what the lines earn.</summary>
    private (double All, double Extra) earned;

    /// <param name="lastRank">The rank with which he is content.</param>
    /// <param name="minutes">How long he plays at most, absences left out.</param>
    public IReadOnlyList<RankReached> Play(int lastRank, double minutes)
    {
        for (var day = 0; PlayDay(day, lastRank, minutes); day++)
        {
            calendar!.GoOn();
        }

        return ranks;
    }

    public void Dispose() => Directory.Delete(folder, true);

    /// <returns>Whether another day follows.</returns>
    private bool PlayDay(int day, int lastRank, double minutes)
    {
        using var host = new Host(new HostOptions
        {
            DataFolder = folder,
            Seed = (1000 * seed) + day,
            Disk = new RestingDisk(),
            UtcNow = calendar == null ? null : () => calendar.Now,
        });
        var game = Game.Begin(host, hasSite: false, skipsLessons: true);
        using var scope = host.Enter();
        var (state, player) = (game.Get<AppStateModel>(), game.Get<IPlayerModel>());
        var shopper = new SimulatedPlayer(host, game) { HoldsButtons = true };
        var climber = new Climber(host, game) { IsHelped = calendar == null };
        var (nextTap, nextCount) = (0.0, 60.0);
        climber.RankedUp += Remember;
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(_ =>
        {
            purchases++;
            busyMinutes.Add((int)Minutes());
        });

        while (Minutes() < minutes && player.Level < lastRank)
        {
            shopper.Act();
            climber.Act();
            host.Step(Frame);
            calendar?.Play(Frame);

            if (state.IsInitialized)
            {
                // A mine comes with them, but the view that brings them is not there.
                game.Get<EnvironmentModel>().BringFirst(game.Get<GameFlowModel>().GetOwnVehicles());

                var income = game.Get<SoftCurrencyIncomeModel>();
                game.Get<IRewardService>().AddCoins(income.TotalPerMinute / 60 * Frame);
                earned.All += income.TotalPerMinute;
                earned.Extra += income.ExtraPerMinute;
            }

            if (host.Clock.Time >= nextTap)
            {
                nextTap += SecondsBetweenTaps;
                TapVehicle(game.Get<IPrestigeService>());
            }

            if (host.Clock.Time >= nextCount)
            {
                nextCount += 60;
                savings.Add(player.Coins / game.Get<SoftCurrencyIncomeModel>().TotalPerMinute);
            }

            if (calendar?.GoesToSleep(host) == true)
            {
                host.Quit();
                played += host.Clock.Time;
                return true;
            }
        }

        host.Quit();
        return false;

        double Minutes() => (played + host.Clock.Time) / 60;

        void Remember(int rank)
        {
            ranks.Add(new RankReached(
                rank,
                calendar?.Days ?? Minutes() / (24 * 60),
                Minutes(),
                purchases,
                (int)Minutes() + 1 - busyMinutes.Count,
                savings.Order().ElementAtOrDefault(savings.Count / 2),
                earned.Extra / earned.All,
                game.Get<SoftCurrencyIncomeModel>().IncomePerMinute));
            savings.Clear();
            earned = default;
        }
    }

    private static void TapVehicle(IPrestigeService missions)
    {
        foreach (var mission in missions.Missions.Where(static mission => mission.Kind.Type == MissionTypes.TapVehicles).ToList())
        {
            mission.Validate(1, append: true);
        }
    }
}
