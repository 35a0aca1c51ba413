namespace Wicker.Models;

/// <summary>Counts the player's actions for the missions.</summary>
public interface ITriggerService
{
    void Track(TriggerType type, string key);

    PrestigeMissionsSave GetSaves();

    void RecreateMissionsForLevel();

    void Restore(PrestigeMissionsSave save);

    void SaveTutorial();
}
