using System.Text.Json.Serialization;

namespace Wicker.Models;

/// <summary>What a player can do that missions and tutorials count.</summary>
public enum TriggerType
{
    Nan = 0,
    Use = 1,
    Buy = 2,
    Collect = 3,
    Trigger = 4,
}

/// <summary>Counts the player's actions for the missions.</summary>
public interface ITriggerService
{
    void Track(TriggerType type, string key);

    PrestigeMissionsSave GetSaves();

    void RecreateMissionsForLevel();

    void Restore(PrestigeMissionsSave save);

    void SaveTutorial(bool forceSave);
}

/// <summary>How far one mission got.</summary>
public sealed class MissionSave
{
    public int Id { get; set; }

    public double Amount { get; set; }

    /// <summary>Whether nothing was left to do, even if an update asks for more.</summary>
    public bool Done { get; set; }

    public bool Claim { get; set; }
}

/// <summary>The missions of the current rank as they are stored.</summary>
public sealed class PrestigeMissionsSave
{
    public int MissionsConfigVersion { get; set; }

    public int MissionCollectionVersion { get; set; }

    [JsonRequired]
    public List<MissionSave> Missions { get; set; } = [];
}
