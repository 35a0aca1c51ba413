using System.Text.Json.Serialization;
using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Returning;

/// <summary>
/// Lets the helicopter fly in and out: it comes when its timers say so and leaves with the player's answer, or when it has
/// waited long enough. Only the number of its visits is kept: each start finds the helipad empty.
/// </summary>
public sealed class VIPBonusService(Injector injector, Gates gates, OfflineService offlineService, Advice advice) : Model
{
    private const string NoHelipad = "There is no helipad.";

    private SaveData saveData = new();
    private HelicopterFlyController helicopterFlyInController = null!;
    private HelicopterFlyController helicopterFlyOutController = null!;
    private HelicopterTimers timers = null!;

    public Event OnHelicopterFlyInStart { get; } = new();

    public Event OnHelicopterFlyInComplete { get; } = new();

    public Event OnHelicopterFlyOutStart { get; } = new();

    public Event OnHelicopterFlyOutComplete { get; } = new();

    public VIPBonusConfig? Config { get; private set; }

    /// <summary>Whether all is ready for it to come.</summary>
    public bool HasHelipad { get; private set; }

    /// <summary>It has landed and stands still.</summary>
    public bool HelicopterOnHelipad { get; private set; }

    /// <summary>How often it has come.</summary>
    public int HelicopterArrivesCount
    {
        get => saveData.HelicopterArrivesCount;
        private set
        {
            saveData = new SaveData(value);
            Update.Raise(nameof(HelicopterArrivesCount));
        }
    }

    public SaveData GetSaves() => saveData;

    public void SetSaves(SaveData saves)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(saves.HelicopterArrivesCount);
        saveData = saves;
    }

    /// <summary>Gets all ready. Nothing comes before <see cref="ExpectGuests"/>.</summary>
    public void Initialize(VIPBonusConfig config)
    {
        if (Config != null)
        {
            VIPBonusLog.Warning("Already initialized");
            return;
        }

        Config = config;

        if (Host.Current.Scene.First<VIPBonusView>() is not { } view)
        {
            VIPBonusLog.Info("Couldn't find VIPBonusView on scene");
            return;
        }

        helicopterFlyInController = new HelicopterFlyInController(view, config);
        helicopterFlyOutController = new HelicopterFlyOutController(view, config);
        timers = new HelicopterTimers(config);
        injector.Inject(timers);
        timers.OnTimeToCome.Add(Come);
        timers.OnTimeToLeave.Add(() => FlyOutHelicopter());
        offlineService.BackFromOfflineUpdate.Add(BackFromOffline);
        HasHelipad = true;
    }

    public void PrintLogs() => VIPBonusLog.Info($"Config:{Config}");

    /// <summary>Whether the player has got so far that guests come to see his mine.</summary>
    public bool IsAllowed() => Config != null && gates.IsOpen(Config.Gate);

    /// <summary>From now on they come. The first one does not let the player wait.</summary>
    public void ExpectGuests() => timers.StartArriveTimers(Config!.LowerArriveTime);

    /// <summary>Lets the very first guest land, whoever was there before.</summary>
    public void LandFirstGuest()
    {
        HelicopterArrivesCount = 0;
        FlyInHelicopter(Phase.LandingOrTakingOff);
    }

    /// <summary>Lets the plain timer run out, for developers. The shortest time must have passed all the same.</summary>
    public void CallHelicopterNow()
    {
        if (!IsHindered(HasHelipad ? null : NoHelipad))
        {
            timers.ComeNow();
        }
    }

    /// <summary>The guest speaks with the player. It stays until somebody sends it away.</summary>
    public void HoldHelicopter() => timers.StopStayTimer();

    public void FlyInHelicopter(Phase startPhase = Phase.Flying)
    {
        if (IsHindered(
            !HasHelipad ? NoHelipad
            : helicopterFlyInController.IsWorking ? "Helicopter is already flying in."
            : helicopterFlyOutController.IsWorking ? "Can't run Fly IN. Helicopter is flying OUT."
            : HelicopterOnHelipad ? "Can't run Fly IN. Helicopter is on the helipad."
            : null))
        {
            return;
        }

        VIPBonusLog.Info("<Start> Fly Helicopter IN");
        timers.StopArriveTimers();
        HelicopterArrivesCount++;
        helicopterFlyInController.Do(startPhase, FlyInCompleted);
        OnHelicopterFlyInStart.Raise();
    }

    public void FlyOutHelicopter(Phase startPhase = Phase.LandingOrTakingOff)
    {
        if (IsHindered(
            !HasHelipad ? NoHelipad
            : helicopterFlyOutController.IsWorking ? "Helicopter is already flying out."
            : helicopterFlyInController.IsWorking ? "Can't run Fly OUT. Helicopter is flying IN."
            : !HelicopterOnHelipad ? "Can't run Fly OUT. Helicopter is not there."
            : null))
        {
            return;
        }

        VIPBonusLog.Info("<Start> Fly Helicopter OUT");
        HelicopterOnHelipad = false;
        timers.StartArriveTimers(Config!.HighArriveTime);
        helicopterFlyOutController.Do(startPhase, FlyOutCompleted);
        OnHelicopterFlyOutStart.Raise();
    }

    /// <summary>Whether this visit is one of those that count as visits with a film.</summary>
    public bool IsCurrAppearWithRewardVideo()
    {
        if (!HelicopterOnHelipad)
        {
            VIPBonusLog.Warning("For correct calculation, better would be if helicopter be placed on helipad");
        }

        return HelicopterArrivesCount % Config!.RewardVideoModulus == 0;
    }

    /// <summary>What a guest paid now would stay behind with the rank. He comes when the next one has begun.</summary>
    private void Come()
    {
        if (advice.IsTooLate)
        {
            timers.StopArriveTimers();
            ExpectGuests();
        }
        else
        {
            FlyInHelicopter();
        }
    }

    private static bool IsHindered(string? obstacle)
    {
        if (obstacle != null)
        {
            VIPBonusLog.Warning(obstacle);
        }

        return obstacle != null;
    }

    private void FlyInCompleted()
    {
        VIPBonusLog.Info("<Complete> Fly Helicopter IN");
        HelicopterOnHelipad = true;

        // The very first guest waits for the player.
        if (HelicopterArrivesCount > 1)
        {
            timers.StartStayTimer();
        }

        OnHelicopterFlyInComplete.Raise();
    }

    private void FlyOutCompleted()
    {
        VIPBonusLog.Info("<Complete> Fly Helicopter OUT");
        OnHelicopterFlyOutComplete.Raise();
    }

    private void BackFromOffline()
    {
        if (IsAllowed())
        {
            // They are less than none when the clock was set back.
            var seconds = Math.Max(0, offlineService.OfflineSeconds);
            VIPBonusLog.Info($"Back from offline. Subtracted {seconds} seconds from arrive timer");
            timers.Shorten(seconds);
        }
    }

    /// <summary>What the file "VIPBonusService.data" keeps.</summary>
    public sealed record SaveData(
        [property: JsonRequired, JsonPropertyName("helicopterArrivesCount")] int HelicopterArrivesCount = 0);
}
