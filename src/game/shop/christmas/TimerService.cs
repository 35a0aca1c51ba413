using Contexts.Injection;
using Engine.Events;

namespace Shaftwell.Shop;

/// <summary>Tells everybody who sells the Christmas look how long it is cheaper. It goes by the clock of all offers.</summary>
public sealed class TimerService
{
    [Inject]
    public SkinPackOfferCalendar Calendar { get; set; } = null!;

    [Inject]
    public OfferTimerService OfferTimerService { get; set; } = null!;

    /// <summary>Raised each second with the time that is left.</summary>
    public Event<TimeSpan> OnTimerUpdate { get; } = new();

    /// <summary>Raised when it costs as much as ever again.</summary>
    public Event OnTimesUp { get; } = new();

    public TimeSpan CurrentTime => Calendar.GetRemainingTime();

    /// <summary>Whether it is cheaper now.</summary>
    public bool IsActive { get; private set; }

    public void StartTimer()
    {
        OfferTimerService.Ticked.Add(Tick);
        Tick();
    }

    private void Tick()
    {
        if (Calendar.TimeExpired)
        {
            Calendar.SetDates();
        }

        var wasActive = IsActive;
        IsActive = !Calendar.TimeExpired && !Calendar.TooEarly;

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
