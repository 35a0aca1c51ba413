using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Scene;

namespace Shaftwell.Progression;

/// <summary>
/// Brings the coins with which a rank begins to their counter, as soon as that is back on the screen: as many as the player was
/// promised, all at once.
/// </summary>
/// <param name="exchange">It pays them.</param>
public sealed class StartingCoins(ExchangeStats exchange) : CoinsToCounter(16)
{
    /// <summary>Until the counter has come to its place.</summary>
    private const double SecondsToArrive = 0.5;

    private double coins;
    private Routine? delivery;

    [Inject] public RankStart RankStart { get; set; } = null!;
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public Unveiling Unveiling { get; set; } = null!;

    /// <summary>Whether the player still waits for them.</summary>
    public static bool AreDue => Host.Current.Scene.First<StartingCoins>() is { coins: > 0 } or { IsPlaying: true };

    protected override void Wake()
    {
        base.Wake();
        Follow(Unveiling.ScreenCleared, isCleared =>
        {
            delivery?.Stop();

            if (isCleared)
            {
                coins = RankStart.CoinsOf(PlayerModel.Level);
                Load(coins);

                // The counter shows them already.
                RewardItemModel.CoinsOnTheirWay.Changed.Raise();
            }
            else
            {
                delivery = StartRoutine(Bring());
            }
        });
    }

    private IEnumerator<Wait> Bring()
    {
        yield return Wait.Seconds(SecondsToArrive);

        if (TryShowFrom(exchange.CoinsPopupLocation))
        {
            ShowGain(coins);
        }
        else
        {
            Count();
        }

        coins = 0;
    }
}
