using Shaftwell.Hud;

namespace Shaftwell.Returning;

/// <summary>Brings what the guest pays from his helicopter to its counter, while the rotor is still getting ready.</summary>
public sealed class GuestCoins() : CoinsToCounter(12)
{
    [Inject] public GuestOffer Offer { get; set; } = null!;

    protected override void Wake()
    {
        base.Wake();
        Follow(Offer.Paid, coins =>
        {
            Load(coins);
            StartRoutine(Bring());
        });
    }

    private IEnumerator<Wait> Bring()
    {
        yield return Wait.Seconds(SecondsToClose);
        CoinsRainParticle.Play();

        if (Host.Current.Scene.First<VIPBonusView>() is { } guest && TryShowFrom(guest.Position))
        {
            guest.ThrowCoins();
        }
        else
        {
            Count();
        }
    }
}
