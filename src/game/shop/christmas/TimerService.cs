namespace Shaftwell.Shop;

/// <summary>Tells everybody who sells the Christmas look how long it is cheaper. It goes by the clock of all offers.</summary>
public sealed class TimerService(SkinPackOfferCalendar calendar, OfferTimerService offerTimerService)
{
    /// <summary>Raised each second with the time that is left.</summary>
    public Event<TimeSpan> OnTimerUpdate { get; } = new();

    /// <summary>Raised when it costs as much as ever again.</summary>
    public Event OnTimesUp { get; } = new();

    public TimeSpan CurrentTime => calendar.GetRemainingTime();

    /// <summary>Whether it is cheaper now.</summary>
    public bool IsActive { get; private set; }

    public void StartTimer()
    {
        offerTimerService.Ticked.Add(Tick);
        Tick();
    }

    private void Tick()
    {
        if (calendar.TimeExpired)
        {
            calendar.SetDates();
        }

        var wasActive = IsActive;
        IsActive = !calendar.TimeExpired && !calendar.TooEarly;

        if (IsActive)
        {
            OnTimerUpdate.Raise(CurrentTime);
        }
        else if (wasActive)
        {
            OnTimesUp.Raise();
        }
    }
}
