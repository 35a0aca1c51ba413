using Contexts.Injection;
using Engine;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Tutorial;
using Shaftwell.Upgrades;

namespace Shaftwell.Lessons;

/// <summary>
/// A building for which nothing is left to buy can grow. The window that offers it begins the lesson and stays open; this
/// once, nobody has to save for it.
/// </summary>
public sealed class TiersTutorialScript : TutorialScript
{
    /// <summary>Seconds in which the shade leaves the site.</summary>
    private const double ShadeGone = 0.15;

    private double purchase;
    private bool goesOn;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public IMiningRewardService RewardService { get; set; } = null!;

    public override string TutorialId => ShaftwellTutorials.Tiers;

    private static double Now => Host.Current.Clock.Time;

    protected override void BuildDefaultTutorial()
    {
        // The request may have waited until the window was closed.
        if (!Host.Current.Scene.All<TierWindowView>().Any(static window => window is { OffersNextTier: true, IsLeaving: false }))
        {
            return;
        }

        RewardService.GiveCoinsFor(TiersModel.GetNextTierPrice(), PlayerModel);
        Lesson.LeaveWindowsOpen();
        Say("tuto_p3_4", "thumb_02").Flipped().When<TierWindowView>().TapToGoOn().Shaded()
            .Show("tier_head").Show("tier_upgrades");
        Say("tuto_p3_5", "attention_02").Flagged().Flipped().DialogAt(1200).Shaded()
            .Show("tier_head").Show("coins_counter").Tap("next_tier_btn", finger: (20, -20)).ThenRest(ShadeGone);
        Watch().Named("TutorialStep_SeeNextTier").HandsFree().Do(() => purchase = Now).Until(HasSeenNextTier);
        var praise = Say("tuto_p3_6", "basic_02").Flipped().Sparing("tier_upgrades").TapToGoOn();
        praise.Do(() =>
        {
            if (goesOn)
            {
                praise.OnStepDone();
            }
        });
    }

    /// <summary>The new building is his alone for a while. Whoever uses it meanwhile needs no more words.</summary>
    private bool HasSeenNextTier()
    {
        goesOn = PlayersHand.IsTapping;
        return goesOn || Now >= purchase + PlayersHand.SecondsToLook;
    }
}
