using Contexts.Injection;
using Engine.Events;
using Engine.Time;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>The clock of all offers. It goes by the date, so none of them lasts longer while the computer sleeps.</summary>
public sealed class OfferTimerService
{
    [Inject]
    public CoroutineProvider CoroutineProvider { get; set; } = null!;

    /// <summary>Raised each second.</summary>
    public Event Ticked { get; } = new();

    /// <summary>For example "1d 5h", "03h 07m" or "04m 09s".</summary>
    public static string GetTimerString(TimeSpan time) => time switch
    {
        { Days: > 0 } => $"{time.Days}{Unit("time_days_short")} {time.Hours}{Unit("time_hours_short")}",
        { Hours: > 0 } => $"{time.Hours:00}{Unit("time_hours_short")} {time.Minutes:00}{Unit("time_minutes_short")}",
        _ => $"{time.Minutes:00}{Unit("time_minutes_short")} {time.Seconds:00}{Unit("time_seconds_short")}",
    };

    /// <summary>What is left of an offer; no text once it is over.</summary>
    public static string GetOfferTime(Offer offer) =>
        offer.TimeLeft > TimeSpan.Zero ? GetTimerString(offer.TimeLeft) : "";

    public void Begin() => CoroutineProvider.StartCoroutine(Tick());

    private static string Unit(string key) => Localization.GetTranslation("PopupComponents/" + key);

    private IEnumerator<Wait> Tick()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            Ticked.Raise();
        }
    }
}
