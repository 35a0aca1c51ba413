using Shaftwell.Hud;

namespace Shaftwell.Returning;

/// <summary>Brings what the site has earned in the player's absence to its counter, from where he has read how much it is.</summary>
public sealed class AbsenceCoins() : CoinsToCounter(16)
{
    [Inject] public WelcomeBonusService Service { get; set; } = null!;

    protected override void Wake()
    {
        base.Wake();
        Follow(Service.Paid, coins =>
        {
            Load(coins);
            StartRoutine(Bring(coins));
        });
    }

    private IEnumerator<Wait> Bring(double coins)
    {
        yield return Wait.Seconds(SecondsToClose);
        ShowFrom(Vector3.Zero);
        ShowGain(coins);
    }
}
