using Contexts.Injection;
using Engine;
using Engine.Log;
using Engine.Time;
using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Services;

namespace Shaftwell.Boosters;

/// <inheritdoc cref="IBoostersService"/>
/// <remarks>It multiplies numbers while a booster runs and divides them afterwards; whose they are, others know.</remarks>
public abstract class BoostersService : IBoostersService
{
    public const string SaveFilenameRunningBoosters = "boosters_service_running_boosters";
    public const string SaveFilenameLevelIndexes = "boosters_service_level_indexes";

    private const double TimerPeriod = 0.9;

    /// <summary>No more seconds than these are given back to a player whose game was killed.</summary>
    private const double SavePeriod = 10;

    private readonly Dictionary<string, IReadOnlyList<BoostModifierProvider>> providers = [];
    private readonly HashSet<string> validated = [];
    private Dictionary<string, BoosterState> register = [];
    private Dictionary<string, int> levelIndexes = [];
    private Routine? timer;

    [Inject]
    public CoroutineProvider CoroutineProvider { get; set; } = null!;

    [Inject]
    public SaveBoostersServiceSignal SaveSignal { get; set; } = null!;

    public bool PauseTimers { get; set; } = true;

    private IEnumerable<KeyValuePair<string, BoosterState>> Timed =>
        register.Where(static entry => entry.Value.BoosterType == BoosterTypes.Active);

    public void ValidateBooster(IBooster booster)
    {
        var id = booster.BoosterId;

        if (levelIndexes.TryGetValue(id, out var levelIndex))
        {
            booster.RestoreLevelIndexFromSaves(levelIndex);
        }

        if (!register.TryGetValue(id, out var state))
        {
            return;
        }

        if (validated.Contains(id))
        {
            Journal.Error($"Critical error. Looks like you have 2 boosters with the same id: {id}."
                + " Or you validating the same booster twice.");
        }
        else if (TryGetProviders(booster))
        {
            validated.Add(id);
            booster.RestoreBoosterState(state);
            Begin(id, state);
        }
    }

    public void Activate(IBooster booster)
    {
        var id = booster.BoosterId;

        if (id.Length == 0)
        {
            Journal.Error("Booster ID is null or empty.");
        }
        else if (register.ContainsKey(id))
        {
            Journal.Error($"Register already contains booster ID: {id}");
        }
        else if (TryGetProviders(booster))
        {
            var state = booster.GetState();
            register.Add(id, state);
            Begin(id, state);
            StartTimer();
            SaveSignal.Dispatch(false);
        }
    }

    public void Deactivate(IBooster booster)
    {
        if (register.TryGetValue(booster.BoosterId, out var state))
        {
            End(booster.BoosterId, state);
        }
        else
        {
            Journal.Error($"Failed deactivate booster. ID not found in register: {booster.BoosterId}");
        }
    }

    public void LevelUp(IBooster booster)
    {
        if (booster.TryIncrementLevelIndex())
        {
            ApplyLevel(booster);
        }
    }

    public void ResetLevelIndex(IBooster booster, int toLevelIndex)
    {
        if (booster.TrySetLevelIndex(toLevelIndex))
        {
            ApplyLevel(booster);
        }
    }

    public void Consume(IBooster booster, int consumeAmount)
    {
        if (!register.TryGetValue(booster.BoosterId, out var state))
        {
            return;
        }

        if (state.Use(consumeAmount))
        {
            End(booster.BoosterId, state);
        }
        else
        {
            // Whoever kills the game must not get back what he has used.
            SaveSignal.Dispatch(false);
        }
    }

    public Dictionary<string, BoosterState> ExtractRunningBoostersSaveData() => register;

    public Dictionary<string, int> ExtractLevelIndexesSaveData() => levelIndexes;

    public void RestoreFromSavesRunningBoosters(Dictionary<string, BoosterState> save)
    {
        if (save.ContainsValue(null!))
        {
            throw new InvalidDataException("A booster runs without a state.");
        }

        register = save;
        StartTimer();
    }

    public void RestoreFromSavesLevelIndexes(Dictionary<string, int> levelIndexesRegister) =>
        levelIndexes = levelIndexesRegister;

    /// <summary>Finds the numbers that a booster changes. It is asked once for each booster.</summary>
    protected abstract bool TryExtractBoostModifierProviders(
        IBooster iBooster,
        out IReadOnlyList<BoostModifierProvider> providers);

    private bool TryGetProviders(IBooster booster)
    {
        if (providers.ContainsKey(booster.BoosterId))
        {
            return true;
        }

        if (!TryExtractBoostModifierProviders(booster, out var found))
        {
            return false;
        }

        providers.Add(booster.BoosterId, found);
        return true;
    }

    /// <summary>None for a booster from an earlier version of the game, which nobody has handed over.</summary>
    private IReadOnlyList<BoostModifierProvider> ProvidersOf(string id) => providers.GetValueOrDefault(id, []);

    private void Begin(string id, BoosterState state)
    {
        state.Activate();

        foreach (var provider in ProvidersOf(id))
        {
            provider.ApplyModifier(state.BoostMultiplier);
        }
    }

    private void End(string id, BoosterState state)
    {
        register.Remove(id);

        foreach (var provider in ProvidersOf(id))
        {
            provider.CancelModifier(state.BoostMultiplier, notify: true);
        }

        state.Deactivate();
        SaveSignal.Dispatch(false);
    }

    private void ApplyLevel(IBooster booster)
    {
        var id = booster.BoosterId;
        booster.RecalculateLevelDependentValues();
        levelIndexes[id] = booster.LevelIndex;

        if (register.TryGetValue(id, out var state))
        {
            var previous = state.BoostMultiplier;
            state.RecalculateBoostMultiplier(booster.BoostValue, booster.ApplyMethod);

            foreach (var provider in ProvidersOf(id))
            {
                provider.ChangeModifier(previous, state.BoostMultiplier);
            }
        }

        SaveSignal.Dispatch(false);
    }

    private void StartTimer()
    {
        if (timer is not { IsRunning: true } && Timed.Any())
        {
            timer = CoroutineProvider.StartCoroutine(CountDown());
        }
    }

    /// <summary>Counts the time of the game, so a booster waits for a player who is away.</summary>
    private IEnumerator<Wait> CountDown()
    {
        var clock = Host.Current.Clock;
        var unsaved = 0f;

        while (Timed.Any())
        {
            while (PauseTimers)
            {
                yield return Wait.NextFrame;
            }

            var lastTime = clock.Time;
            yield return Wait.RealSeconds(TimerPeriod);
            var passed = (float)(clock.Time - lastTime);

            foreach (var (id, state) in Timed.Reverse().ToList())
            {
                // The end of one may have been the end of another.
                if (register.GetValueOrDefault(id) == state && state.Use(passed))
                {
                    End(id, state);
                }
            }

            unsaved += passed;

            if (unsaved >= SavePeriod)
            {
                unsaved = 0;
                SaveSignal.Dispatch(false);
            }
        }
    }
}
