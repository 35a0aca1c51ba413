using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Statistics;
using Shaftwell.Vehicles;

namespace Shaftwell.Boosters;

/// <summary>
/// Now and then the player may make all vehicles better for a while. The offer waits some minutes for him; once it is
/// taken, refused or missed, the next one is long in coming, but sooner if something holds the site up. All of it waits for
/// a player who is away.
/// </summary>
public sealed class PowerfulVehiclesRvBonusService(
    StatisticAlertService statAlertService,
    IBoostersService boosterService,
    Gates gates,
    SavePowerfulVehiclesRvBonusSignal saveSignal)
    : IPowerfulVehicles
{
    public const string SaveFileName = "PowerfulVehiclesRvBonus";

    /// <summary>They begin and end together, so the first one speaks for all.</summary>
    private readonly PowerfulVehiclesRvBonusBooster[] boosters = [new(), new(), new(), new()];
    private readonly Countdown cooldown = new();
    private readonly Countdown availability = new();
    private bool hasBottleneck;

    /// <summary>Raised with the seconds for which the vehicles stay better.</summary>
    public Event<float> OnLifetimeChanged => boosters[0].OnLifetimeChanged;

    public Event<bool> OnBoosterActivated { get; } = new();

    /// <summary>The offer has come or gone.</summary>
    public Event<bool> OnBonusAvailable { get; } = new();

    /// <summary>How much better all vehicles become, and for how long.</summary>
    public PowerfulVehiclesRvBonusConfig Config { get; private set; } = new();

    public float Lifetime => boosters[0].Lifetime;

    public float OneBoostDurationMinutes => Config.OneBoostDurationMinutes;

    public bool IsBoosterActivated => boosters[0].IsRunning;

    /// <summary>Whether the player can take it, or has taken it and still has something of it.</summary>
    public bool IsBonusAvailable { get; private set; }

    /// <summary>While true, neither the offer nor the time to the next one runs out.</summary>
    public bool PauseTimers { get; set; } = true;

    public void RestoreFromSaves(PowerfulVehiclesRvBonusSaveData save)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(save.CooldownCountdown);
        ArgumentOutOfRangeException.ThrowIfNegative(save.BonusAvailableCountdown);
        (cooldown.Left, availability.Left) = (save.CooldownCountdown, save.BonusAvailableCountdown);
    }

    public PowerfulVehiclesRvBonusSaveData ExtractSaveData() => new(cooldown.Left, availability.Left);

    public void InitializeBoosters(PowerfulVehiclesRvBonusConfig document)
    {
        cooldown.IsPaused = availability.IsPaused = () => PauseTimers;
        Config = document;
        cooldown.Left = Math.Min(cooldown.Left, Config.CooldownMinutes * Countdown.Minute);
        availability.Left = Math.Min(availability.Left, Config.IconStayDurationMinutes * Countdown.Minute);
        boosters[0].OnActivated.Add(() => OnBoosterActivated.Raise(true));
        boosters[0].OnDeactivated.Add(() =>
        {
            OnBoosterActivated.Raise(false);
            EndOffer();
        });
        InitializeBooster(0, "MoveSpeedAllCars", Config.MoveSpeedBoostPercent, static fleet => [fleet.Speed]);
        InitializeBooster(1, "CapacityAllCard", Config.CapacityBoostPercent, static fleet => fleet.Sizes);
        InitializeBooster(2, "UnloadDurationAllCars", Config.UnloadDurationBoostPercent, static fleet => [fleet.UnloadTime]);
        InitializeBooster(3, "LoadDurationAllCars", Config.LoadDurationBoostPercent, static fleet => [fleet.LoadTime]);
    }

    /// <summary>Everything is as it was: begins, or waits for the player to get so far.</summary>
    public void FinalInitialization() => gates.WhenOpen(Config.Gate, Run);

    /// <summary>The player looks at the offer, which now waits for him.</summary>
    public void StartMakingDecision()
    {
        availability.Stop();
        availability.Left = 0;
    }

    /// <summary>He has watched the video.</summary>
    public void DecisionClaimBonus()
    {
        var idle = boosters.Where(static booster => !booster.IsRunning).ToList();
        idle.ForEach(boosterService.Activate);

        if (idle.Count < boosters.Length)
        {
            Journal.Error($"{boosters.Length - idle.Count} of {boosters.Length} bossts haven't been activated,"
                + " because they already running.");
        }
    }

    /// <summary>He looks elsewhere: what he has not taken by now is gone.</summary>
    public void StopMakingDecision()
    {
        if (IsBonusAvailable && !IsBoosterActivated)
        {
            EndOffer();
        }
    }

    private void InitializeBooster(int index, string id, float percent, Func<Fleet, IReadOnlyList<UpgradeTypes>> units)
    {
        var booster = boosters[index];
        var seconds = Config.OneBoostDurationMinutes * Countdown.Minute;
        booster.SetUp(id, percent, seconds, units);
        boosterService.ValidateBooster(booster);
        booster.LimitLifetime(seconds);
    }

    private void Run()
    {
        statAlertService.Alert.Add(_ => hasBottleneck = true);
        statAlertService.AlertDisappear.Add(_ => hasBottleneck = false);
        cooldown.Changed.Add(ShortenCooldown);
        cooldown.Changed.Add(saveSignal.KeepSeconds);
        availability.Changed.Add(saveSignal.KeepSeconds);
        cooldown.Ended.Add(Offer);
        availability.Ended.Add(EndOffer);

        if (IsBoosterActivated)
        {
            IsBonusAvailable = true;
        }
        else if (cooldown.Left > 0)
        {
            cooldown.Start(cooldown.Left);
        }
        else if (availability.Left > 0)
        {
            IsBonusAvailable = true;
            availability.Start(availability.Left);
        }
        else
        {
            Offer();
        }
    }

    private void Offer()
    {
        availability.Start(Config.IconStayDurationMinutes * Countdown.Minute);
        SetAvailable(true);
    }

    private void EndOffer()
    {
        cooldown.Start(Config.CooldownMinutes * Countdown.Minute);
        SetAvailable(false);
    }

    private void SetAvailable(bool isAvailable)
    {
        IsBonusAvailable = isAvailable;
        OnBonusAvailable.Raise(isAvailable);
        saveSignal.Dispatch();
    }

    private void ShortenCooldown(float left)
    {
        var cooled = (Config.CooldownMinutes * Countdown.Minute) - left;

        if (hasBottleneck && left > 0 && cooled > Config.CooldownMinutesIfTrigger * Countdown.Minute)
        {
            cooldown.Left = 0;
        }
    }
}
