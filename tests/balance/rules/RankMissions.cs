using Shaftwell.Progression;

namespace Balance.Rules;

/// <summary>What the documents ask for at each rank.</summary>
internal static class RankMissions
{
    /// <summary>The missions of each rank, and those ids that no mission has.</summary>
    public static IEnumerable<(int Rank, int Id, MissionData? Mission)> Read(Book book)
    {
        var missions = book.Read<MissionsCollectionModel.MissionCollectionData>("mission_collection").Data
            .ToDictionary(mission => mission.Id);

        foreach (var (rank, ids) in book.Read<MissionsConfigModel.MissionConfigData>("prestige_missions").Data)
        {
            foreach (var id in ids)
            {
                yield return (rank, id, missions.GetValueOrDefault(id));
            }
        }
    }
}
