using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>A mission as its document describes it.</summary>
public sealed record Mission(
    int Id,
    string Type,
    string LocKey,
    double Target,
    MissionContext Context,
    List<MissionReward> Reward)
{
    /// <summary>The building that it is about, if it names one.</summary>
    public UpgradeGroups? Building =>
        Context.Conditions is [var name] && Enum.TryParse<UpgradeGroups>(name, out var building) ? building : null;

    /// <summary>The missions of each rank, and those ids that no mission has.</summary>
    public static IEnumerable<(int Rank, int Id, Mission? Mission)> OfAllRanks(Book book)
    {
        var missions = book.Read<Document<List<Mission>>>("mission_collection").Data
            .ToDictionary(mission => mission.Id);

        foreach (var (rank, ids) in book.Read<Document<Dictionary<int, List<int>>>>("prestige_missions").Data)
        {
            foreach (var id in ids)
            {
                yield return (rank, id, missions.GetValueOrDefault(id));
            }
        }
    }

    public override string ToString() => $"mission {Id} ({LocKey})";

    private sealed record Document<T>(T Data);
}

public sealed record MissionContext(string ConditionLoc, List<string> Conditions, int Amount);

public sealed record MissionReward(string Type, string Subtype, double Quantity);
