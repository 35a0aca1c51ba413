using Wicker.Services;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Shop;

/// <summary>The clock of all offers. It goes by the date, so none of them lasts longer while the computer sleeps.</summary>
public sealed class OfferTimerService(CoroutineProvider coroutineProvider)
{
    /// <summary>Raised each second.</summary>
    public Event Ticked { get; } = new();

    /// <summary>What is left of an offer; no text once it is over.</summary>
    public static string GetOfferTime(Offer offer) =>
        offer.TimeLeft > TimeSpan.Zero ? Timer.GetTimerString(offer.TimeLeft) : "";

    public void Begin() => coroutineProvider.StartCoroutine(Tick());

    private IEnumerator<Wait> Tick()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            Ticked.Raise();
        }
    }
}
