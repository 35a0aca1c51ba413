using System.Text.Json.Serialization;

namespace Wicker.Models;

/// <summary>The missions of the current rank as they are stored.</summary>
public sealed class PrestigeMissionsSave
{
    public int MissionsConfigVersion { get; set; }

    public int MissionCollectionVersion { get; set; }

    [JsonRequired]
    public List<MissionSave> Missions { get; set; } = [];
}
