using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Boosters;

/// <summary>
/// Lets the player see what his new rank pays more for good: the exchange tells him when a lorry sells there before his eyes for the
/// first time.
/// </summary>
/// <param name="exchange">It pays more.</param>
/// <param name="sign">Over the exchange.</param>
public sealed class PrizeAtWork(ExchangeStats exchange, PaysMoreSign sign) : StartedView
{
    /// <summary>In which the coins of the sale fly away. Nothing crosses what is said then.</summary>
    private const double SecondsOfSale = 1.1;

    private const double SecondsToRead = 3.5;

    private PrestigeBooster? prize;

    [Inject] public PrestigeBoostersService Prizes { get; set; } = null!;
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public Unveiling Unveiling { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    /// <summary>While the guide speaks, nobody would look there.</summary>
    private bool HasRoom => WindowService.IsSiteWatched && !TutorialService.IsRunning
        && sign.Room.WayInto(WindowService.SeenSite) == Vector2.Zero;

    protected override void InitHandler()
    {
        Follow(Unveiling.ScreenCleared, isCleared =>
            prize = isCleared ? null : Prizes.Find(PlayerModel.Level) as PrestigeBooster);
        Follow(exchange.CoinsExchanged, _ =>
        {
            // What he is given for the start flies out of there, too.
            if (prize is { PaysMore: true } && HasRoom && !StartingCoins.AreDue)
            {
                StartRoutine(Show(prize));
                prize = null;
            }
        });
    }

    private IEnumerator<Wait> Show(PrestigeBooster paid)
    {
        yield return Wait.Seconds(SecondsOfSale);

        if (!HasRoom)
        {
            prize = paid;
            yield break;
        }

        sign.ShowFor(SecondsToRead, paid.TotalText);
        Host.Current.Scene.First<Cheer>()?.Begin(exchange.SceneObject.Get<IImproved>()!, Feast.Large);
        Sounds.Claim.Play();
    }
}
