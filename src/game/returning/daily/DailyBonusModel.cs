using System.Text.Json.Serialization;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Wicker.Models;

namespace Shaftwell.Returning;

/// <summary>
/// Has a present for each day. The next one comes on a later day than the last was taken, so nobody loses one by staying
/// away; after the last it begins anew. Days are only counted when the game starts.
/// </summary>
public sealed class DailyBonusModel(
    InitSignal initSignal,
    IMiningRewardService rewardService,
    IMiningPlayerModel playerModel,
    IDaysCalculator daysCalculator,
    RewardItemModel rewardItemModel)
    : Model
{
    private const int RequiredPlayerLevel = 2;

    private Data data = new();
    private int cap;

    /// <summary>The presents, in the order of their days.</summary>
    public List<RewardUnitBase> RewardsList { get; } = [];

    /// <summary>The days were counted.</summary>
    public Event OnInitialized { get; } = new();

    /// <summary>A present has reached its counter.</summary>
    public Event OnAnimationEnd => rewardItemModel.AfterAnimationEnded;

    /// <summary>Whether today's present should offer itself.</summary>
    public bool NeedShowPopupOnStart { get; private set; }

    /// <summary>The player was too new for presents when the game started.</summary>
    public bool IsFirstRun
    {
        get => data.IsFirstRun;
        private set
        {
            data.IsFirstRun = value;
            Update.Raise("first_run_state");
        }
    }

    public bool IsRewardCollected
    {
        get => data.IsRewardCollected;
        private set
        {
            data.IsRewardCollected = value;
            Update.Raise("reward_collected_state");
        }
    }

    /// <summary>Which present it is today, from 1. Only to be asked once the game has started.</summary>
    public int DaysInRow
    {
        get => data.DaysInRow;
        private set
        {
            data.DaysInRow = value;
            Update.Raise("days_in_row_state");
        }
    }

    /// <summary>The same as it is saved: after the last present it may be one more than there are.</summary>
    public int DaysInRowForAnalitic => data.DaysInRow;

    /// <summary>The day on which the game last started.</summary>
    public int LastDay
    {
        get => data.LastDay;
        private set
        {
            data.LastDay = value;
            Update.Raise("last_day_state");
        }
    }

    private int DaysPassed => daysCalculator.Today - LastDay;

    public Data GetData() => data;

    public void Restore(Data saved)
    {
        if (saved.DaysInRow < 1)
        {
            throw new InvalidDataException($"There is no day {saved.DaysInRow}.");
        }

        // A game without a record knows only its first day.
        initSignal.AddOnce(() =>
        {
            cap = RewardsList.Count;
            BeginAnewAfterLast();
        });
        data = saved;
        Initialize();
        Update.Raise(Restored);
    }

    /// <summary>Looks at the calendar.</summary>
    public void Initialize()
    {
        if (DaysPassed > 0 && IsRewardCollected)
        {
            DaysInRow++;
            IsRewardCollected = false;
        }

        LastDay = daysCalculator.Today;
        IsFirstRun = playerModel.Level < RequiredPlayerLevel;
        NeedShowPopupOnStart = !IsFirstRun && !IsRewardCollected;
        OnInitialized.Raise();
    }

    /// <summary>Brings the next present at once, for developers.</summary>
    public void SetNextDay()
    {
        DaysInRow++;
        BeginAnewAfterLast();
        IsRewardCollected = false;
    }

    public RewardUnitBase CurrentRewardForDay(int dayNumber) => RewardsList[dayNumber - 1];

    /// <summary>Gives today's present.</summary>
    public void CollectReward()
    {
        // First of all: whatever the present sets off, nobody gets it twice.
        IsRewardCollected = true;
        rewardService.AddReward(CurrentRewardForDay(DaysInRow), resolve: true, showSfx: true);
    }

    private void BeginAnewAfterLast()
    {
        if (DaysInRow > cap)
        {
            DaysInRow = 1;
        }
    }

    /// <summary>What the file "dailybonus.data" keeps.</summary>
    public sealed class Data
    {
        public bool IsFirstRun { get; set; } = true;

        public bool IsRewardCollected { get; set; }

        [JsonRequired]
        public int DaysInRow { get; set; } = 1;

        [JsonRequired]
        public int LastDay { get; set; }
    }
}
