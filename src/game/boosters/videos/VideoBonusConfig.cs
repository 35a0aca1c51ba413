using System.Text.Json.Serialization;
using Shaftwell.Core;

namespace Shaftwell.Boosters;

/// <summary>What the documents of all bonuses for videos say.</summary>
/// <param name="usual">The gate of the first documents, which name none.</param>
public abstract class VideoBonusConfig(Gate usual)
{
    private const int FirstWithGate = 2;

    public int Version { get; init; }

    public bool Enabled { get; init; }

    [JsonPropertyName("unlocks_level")]
    public int UnlocksAtLevel { get; init; }

    [JsonPropertyName("unlocks_missions_required")]
    public int UnlocksAfterMissionsDoneCount { get; init; }

    [JsonPropertyName("unlocks_after_tutorial")]
    public string UnlocksAfterTutorialId { get; init; } = "";

    /// <summary>What the player must have reached before it is offered to him.</summary>
    [JsonIgnore]
    public Gate Gate => Version < FirstWithGate
        ? usual
        : new Gate(UnlocksAtLevel, UnlocksAfterMissionsDoneCount, UnlocksAfterTutorialId);
}
