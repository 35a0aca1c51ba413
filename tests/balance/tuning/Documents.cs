using System.Text.Json;
using System.Text.Json.Serialization;

namespace Balance.Tuning;

/// <summary>The balance documents that follow a pattern. All others are written by hand.</summary>
public static class Documents
{
    private static readonly JsonSerializerOptions Options = new()
    {
        WriteIndented = true,
        IndentSize = 1,
        Converters = { new JsonStringEnumConverter() },
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    public static IReadOnlyDictionary<string, object> All { get; } = new Dictionary<string, object>
    {
        ["dev_config"] = UnitTuning.Units,
        ["exchange_rate_config"] = UnitTuning.Exchange,
        ["tiers_cost"] = TierTuning.Prices,
        ["tier_unlock_config"] = TierTuning.Ranks,
        ["managers_collection"] = ManagerTuning.Collection,
        ["algorithm_prestige_rewards"] = RankTuning.Chests,
        ["mission_collection"] = new MissionTuning().Missions,
        ["prestige_missions"] = new MissionTuning().Ranks,
    }.Concat(StoreTuning.Documents).Concat(LessonTuning.Documents).ToDictionary();

    /// <summary>The text of a document as the game ships it.</summary>
    public static string Write(string name) => JsonSerializer.Serialize(All[name], Options) + "\n";

    public static void WriteAll()
    {
        foreach (var name in All.Keys)
        {
            File.WriteAllText(Path.Combine(GameSource.Folder, "resources", "DefaultConfig", $"{name}.json"), Write(name));
        }
    }
}
