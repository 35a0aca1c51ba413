using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>A booster as <see cref="IBoostersService"/> sees it.</summary>
public interface IBooster
{
    /// <summary>Saved files hold it.</summary>
    string BoosterId { get; }

    bool IsRunning { get; }

    /// <summary>From 0 on. Each level has a value and a duration of its own.</summary>
    int LevelIndex { get; }

    /// <summary>The value at the current level.</summary>
    float BoostValue { get; }

    BoosterTargets BoosterTarget { get; }

    BoosterApplyMethods ApplyMethod { get; }

    /// <summary>The state that runs, or a new one with the whole lifetime.</summary>
    BoosterState GetState();

    /// <summary>Goes on with a state that was saved.</summary>
    void RestoreBoosterState(BoosterState state);

    /// <summary>Adds to the seconds or uses that are left, or takes from them, while it runs.</summary>
    void ExtendLifetime(float extendAmount, float maxLifetime);

    void RestoreLevelIndexFromSaves(int levelIndex);

    bool TryIncrementLevelIndex();

    bool TrySetLevelIndex(int newLevelIndex);

    void RecalculateLevelDependentValues();
}
