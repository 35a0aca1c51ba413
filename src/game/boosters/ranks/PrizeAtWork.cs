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
/// first time. Once he has bought something he would take it for the answer to that.
/// </summary>
/// <param name="exchange">It pays more.</param>
public sealed class PrizeAtWork(ExchangeStats exchange) : StartedView
{
    /// <summary>Later he would wonder what has happened just then.</summary>
    private const double SecondsAfterRank = 60;

    private PrestigeBooster? prize;
    private double endTime;

    [Inject] public PrestigeBoostersService Prizes { get; set; } = null!;
    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public Unveiling Unveiling { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IHUDService HudService { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>While the guide speaks, nobody would look there.</summary>
    private bool IsSeen => WindowService.IsSiteWatched && !TutorialService.IsRunning
        && WindowService.SeenSite.Shows(SceneObject.WorldPosition);

    protected override void InitHandler()
    {
        Follow(Unveiling.ScreenCleared, isCleared =>
            (prize, endTime) = (isCleared ? null : Prizes.Find(PlayerModel.Level) as PrestigeBooster, Now + SecondsAfterRank));
        Follow(EnvironmentModel.Update, UnitModel.NewLevel, () => prize = null);
        Follow(exchange.CoinsExchanged, _ =>
        {
            // What he is given for the start flies out of there, too.
            if (prize is { PaysMore: true } && Now < endTime && IsSeen && !StartingCoins.AreDue)
            {
                HudService.GetElement("news", UpgradedBuilding.Find(UpgradeGroups.Exchange)!.Top)
                    ?.SetText($"{prize.DescriptionText}\n<sprite=2> {prize.TotalText}");
                Sounds.Claim.Play();
                prize = null;
            }
        });
    }
}
