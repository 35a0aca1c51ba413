using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>
/// Something that makes numbers of the game better for some time, for some uses or for good. Its owner sets it up and hands
/// it to <see cref="IBoostersService"/>, which does the rest.
/// </summary>
/// <param name="boosterGroupId">The name of all boosters of one feature. Saved files hold it.</param>
/// <param name="whileAway">What an absence means for its seconds. No booster raises what the player is paid for it.</param>
public abstract class Booster(string boosterGroupId, WhileAway whileAway) : IBooster
{
    private IReadOnlyList<float> boostValues = [];
    private IReadOnlyList<float> durationValues = [];
    private BoosterState? boosterState;

    public Event OnActivated { get; } = new();

    public Event OnDeactivated { get; } = new();

    /// <summary>Raised with the seconds or uses left.</summary>
    public Event<float> OnLifetimeChanged { get; } = new();

    public Event<float> OnBoostValueChanged { get; } = new();

    public Event<int> OnLevelIndexChanged { get; } = new();

    public string BoosterGroupId { get; } = boosterGroupId;

    public string BoosterId { get; private set; } = "";

    public BoosterTypes BoosterType { get; private set; }

    public BoosterTargets BoosterTarget { get; private set; }

    public BoosterApplyMethods ApplyMethod { get; private set; }

    public bool IsRunning => boosterState != null;

    /// <summary>The seconds or uses left.</summary>
    public float Lifetime => boosterState?.Lifetime ?? 0;

    /// <summary>The lifetime of whatever begins at the current level; -1 for a booster without an end.</summary>
    public float Duration { get; private set; } = -1;

    public int MaximumLevelIndex { get; private set; }

    public bool IsReachedMaxLevel => LevelIndex >= MaximumLevelIndex;

    public float BoostValue
    {
        get;
        private set
        {
            field = value;
            OnBoostValueChanged.Raise(value);
        }
    }

    public int LevelIndex
    {
        get;
        private set
        {
            field = value;
            OnLevelIndexChanged.Raise(value);
        }
    }

    /// <param name="localBoosterId">Tells the boosters of one group apart.</param>
    /// <param name="boosterType">When it ends.</param>
    /// <param name="applyMethod">What its values mean.</param>
    /// <param name="boosterTarget">Which number it changes.</param>
    /// <param name="boostValues">A value for each level.</param>
    /// <param name="durationValues">Seconds or uses for each level; one that never ends has none.</param>
    public void SetCoreBoostData(
        string localBoosterId,
        BoosterTypes boosterType,
        BoosterApplyMethods applyMethod,
        BoosterTargets boosterTarget,
        IReadOnlyList<float> boostValues,
        IReadOnlyList<float> durationValues)
    {
        BoosterId = $"{BoosterGroupId}_{localBoosterId}";
        BoosterType = boosterType;
        ApplyMethod = applyMethod;
        BoosterTarget = boosterTarget;
        this.boostValues = CanBeTakenBack(boostValues) ? boostValues : [];
        this.durationValues = durationValues;
        BoostValue = applyMethod == BoosterApplyMethods.Percent ? 0 : 1;
        MaximumLevelIndex = Math.Max(Math.Max(this.boostValues.Count, durationValues.Count) - 1, 0);
        RecalculateLevelDependentValues();
    }

    public void RecalculateLevelDependentValues()
    {
        BoostValue = AtLevel(boostValues, BoostValue);
        Duration = AtLevel(durationValues, Duration);
    }

    public bool TryIncrementLevelIndex()
    {
        if (IsReachedMaxLevel)
        {
            Journal.Error("Failed TryIncrementLevelIndex(), because already reached maximum level.");
            return false;
        }

        LevelIndex++;
        return true;
    }

    public bool TrySetLevelIndex(int newLevelIndex)
    {
        if (newLevelIndex < 0 || newLevelIndex > MaximumLevelIndex)
        {
            Journal.Error(
                "Failed TrySetLevelIndex(), because: newLevelIndex < 0 || newLevelIndex > MaximumLevelIndex.");
            return false;
        }

        LevelIndex = newLevelIndex;
        return true;
    }

    public void RestoreLevelIndexFromSaves(int levelIndex)
    {
        LevelIndex = Math.Clamp(levelIndex, 0, MaximumLevelIndex);
        RecalculateLevelDependentValues();
    }

    public BoosterState GetState()
    {
        if (boosterState == null)
        {
            Attach(new BoosterState(BoosterType, Duration));
        }

        return boosterState!;
    }

    public void RestoreBoosterState(BoosterState state)
    {
        if (boosterState != null)
        {
            Journal.Error("You should not activate any boosters before Restore !");
            return;
        }

        Attach(state);
    }

    public void ExtendLifetime(float extendAmount, float maxLifetime)
    {
        if (IsRunning)
        {
            boosterState!.SetLifetime(Math.Clamp(boosterState.Lifetime + extendAmount, 0, maxLifetime));
        }
        else
        {
            Journal.Error("Lifetime can be extended only if booster IsRunning.");
        }
    }

    /// <summary>For one that goes on: its document may allow less now than when it was saved.</summary>
    /// <param name="longest">The seconds or uses that may be left.</param>
    public void LimitLifetime(float longest)
    {
        if (IsRunning)
        {
            ExtendLifetime(0, longest);
        }
    }

    private float AtLevel(IReadOnlyList<float> values, float otherwise) =>
        values.Count > 0 ? values[Math.Clamp(LevelIndex, 0, values.Count - 1)] : otherwise;

    /// <summary>What once was multiplied by 0 stays 0 for ever.</summary>
    private bool CanBeTakenBack(IReadOnlyList<float> values)
    {
        var canBe = values.All(value =>
            BoosterState.MakeBoostMultiplier(value, ApplyMethod) is > 0 and < float.PositiveInfinity);

        if (!canBe)
        {
            Journal.Error($"{BoosterId} would make something nothing or endless, so it changes nothing.");
        }

        return canBe;
    }

    private void Attach(BoosterState state)
    {
        boosterState = state;
        state.GoOn(whileAway);
        state.RecalculateBoostMultiplier(BoostValue, ApplyMethod);
        state.OnActivated.Add(OnActivated.Raise);
        state.OnDeactivated.Add(Detach);
        state.OnLifetimeChanged.Add(OnLifetimeChanged.Raise);
        OnLifetimeChanged.Raise(state.Lifetime);
    }

    /// <summary>It may end before its time, so whoever shows what is left has to hear of it.</summary>
    private void Detach()
    {
        boosterState = null;
        OnLifetimeChanged.Raise(0);
        OnDeactivated.Raise();
    }
}
