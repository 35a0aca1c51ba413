using Shaftwell.Hud;

namespace Shaftwell.Returning;

/// <summary>Brings what the guest pays from his helicopter to its counter, while the rotor is still getting ready.</summary>
public sealed class GuestCoins() : CoinsToCounter(12)
{
    [Inject] public GuestOffer Offer { get; set; } = null!;

    protected override void Wake()
    {
        base.Wake();
        Follow(Offer.Paid, reward => StartRoutine(Bring(reward)));
    }

    private IEnumerator<Wait> Bring(double reward)
    {
        yield return Wait.Seconds(SecondsToClose);
        CoinsRainParticle.Play();

        if (Host.Current.Scene.First<VIPBonusView>() is { } guest && TryShowFrom(guest.Position))
        {
            guest.ThrowCoins();
            yield return Landing();
        }

        Count(reward);
    }
}
