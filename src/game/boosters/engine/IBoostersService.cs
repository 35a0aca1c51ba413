namespace Shaftwell.Boosters;

/// <summary>
/// Runs all boosters. Their owner hands each over once, with <see cref="ValidateBooster"/>, and may then begin, raise, use
/// and end it.
/// </summary>
public interface IBoostersService
{
    /// <summary>While true, no booster gets older. So it is until the game has started.</summary>
    bool PauseTimers { get; set; }

    /// <summary>Gives a new booster its saved level, and lets it go on if it ran when the game was closed.</summary>
    void ValidateBooster(IBooster booster);

    void Activate(IBooster booster);

    void Deactivate(IBooster booster);

    /// <summary>Raises the level. What runs keeps its lifetime.</summary>
    void LevelUp(IBooster booster);

    void ResetLevelIndex(IBooster booster, int toLevelIndex);

    /// <summary>Lets a booster that runs last longer.</summary>
    /// <param name="booster">The booster.</param>
    /// <param name="amount">Seconds or uses.</param>
    /// <param name="longest">What is left afterwards at most.</param>
    void Extend(IBooster booster, float amount, float longest);

    /// <summary>Uses up some of a booster that is counted by uses.</summary>
    void Consume(IBooster booster, int consumeAmount);

    Dictionary<string, BoosterState> ExtractRunningBoostersSaveData();

    Dictionary<string, int> ExtractLevelIndexesSaveData();

    void RestoreFromSavesRunningBoosters(Dictionary<string, BoosterState> save);

    void RestoreFromSavesLevelIndexes(Dictionary<string, int> levelIndexesRegister);
}
