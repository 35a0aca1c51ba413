using Player;
using Shaftwell.Production;
using Shaftwell.Progression;

namespace Balance.Rules;

/// <summary>
/// Every mission can be done at its rank, without managers and videos and with something to spare. One that cannot be
/// done ends the game.
/// </summary>
public sealed class MissionsCanBeDone : IRule
{
    /// <summary>The rank from which there are managers.</summary>
    private const int FirstManagers = 3;

    public IEnumerable<string> FindFaults(Book book)
    {
        foreach (var (rank, _, mission) in RankMissions.Read(book).Where(entry => entry.Mission != null))
        {
            var most = MostOf(mission!, rank, book);

            if (!(mission!.Target > 0 && mission.Target <= most))
            {
                yield return $"rank {rank}, {mission}: asks for {mission.Target}, {most:0.#} should be the most";
            }
        }
    }

    /// <summary>How much a mission may ask for.</summary>
    private static double MostOf(MissionData mission, int rank, Book book)
    {
        var managers = book.Managers.Where(person => rank >= FirstManagers && person.RankRequired <= rank).ToList();
        var buildings = mission.Context.Buildings.ToList();

        return mission.Type switch
        {
            MissionTypes.BuyUpgrades => buildings.Sum(building => CountUpgrades(building, rank, book)) / 1.5,
            MissionTypes.OpenTiers => buildings.Sum(building => CountTiers(building, rank, book))
                / (buildings.Count > 1 ? 1.3 : 1),
            MissionTypes.ReachIncome => book.HighestIncome(rank) * (rank < 2 ? 0.95 : 0.6),
            MissionTypes.OwnVehicles => Fleet.All.Sum(fleet => book.HighestLevel(book[fleet.Amount], rank)) * 0.8,
            MissionTypes.TapVehicles => 200,
            MissionTypes.HireManagers => managers.Count * 0.85,
            MissionTypes.TrainManagers => rank <= 16 ? 8 : 0,
            MissionTypes.CollectCards => managers.Sum(person => person.CardsPerLevel.SkipLast(1).Sum()) / 2d,
            MissionTypes.HaveSkilledManagers => mission.Context.Amount <= 8 ? managers.Count / 2d : 0,
            MissionTypes.TakePresents => rank >= 6 ? 4 : 0,
            MissionTypes.ComeBack => 12,
            MissionTypes.OpenChests => rank >= FirstManagers ? 60 : 0,
            MissionTypes.SkipTime => mission.Context.Conditions is ["FastForward"] && rank >= 2 ? 10 : 0,
            _ => 0,
        };
    }

    private static int CountUpgrades(UpgradeGroups building, int rank, Book book) => book.Upgrades
        .Where(unit => unit.Group == building)
        .Sum(unit => book.HighestLevel(unit, rank) - unit.InitialLevel);

    private static int CountTiers(UpgradeGroups building, int rank, Book book) =>
        book.Tiers.IsValid(building) && book.IsOpen(building, rank) ? book.HighestTier(building, rank) - 1 : 0;
}
