using Shaftwell.Production;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace Shaftwell.Lessons;

/// <summary>
/// A building for which nothing is left to buy can grow. The window that offers it begins the lesson and stays open, and the player is
/// free all the time: each of his taps does what it always does, and leads on. Whoever goes elsewhere has heard enough.
/// </summary>
public sealed class TiersTutorialScript : TutorialScript
{
    private const double SecondsToLook = 6;

    private UpgradeGroups building;
    private int tier;
    private bool goesOn;

    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>The window may be closed meanwhile, lie below another one, or show another building.</summary>
    private bool IsOffered => WindowService.GetOpenWindowsCount(WindowLayers.All) <= 1
        && Host.Current.Scene.All<TierWindowView>().Any(static window => window is { OffersNextTier: true, IsLeaving: false });

    private bool IsBuilt => TiersModel.GetTierLevel(building) > tier;

    protected override void BuildDefaultTutorial()
    {
        // The request may have waited until the window was closed.
        if (!IsOffered)
        {
            return;
        }

        building = TiersModel.CurrentUpgradeGroup;
        tier = TiersModel.GetCurrentTierLevel();
        Lesson.LeaveWindowsOpen();
        Offer("tuto_p3_4", "thumb_02");
        Offer("tuto_p3_5", "attention_02").Flagged().DialogAt(1200);
        LetHimLook(Watch().Named("TutorialStep_SeeNextTier").OnlyIf(() => IsBuilt));
        LetHimLook(Say("tuto_p3_6", "basic_02").OnlyIf(() => IsBuilt && !goesOn).Flipped());
    }

    private static bool HasTapped() => Host.Current.Input.HasTapped;

    private TutorialStep Offer(string text, string pose) =>
        Say(text, pose).OnlyIf(() => IsOffered).Flipped().HandsFree()
            .Show("tier_head").Sparing("prestige_panel", "shop_btn").Tap("next_tier_btn", finger: (20, -20)).Until(() => HasTapped() || !IsOffered);

    /// <summary>The new building is his alone for a while, and then a remark may pass. Whoever uses it meanwhile needs no more words.</summary>
    private void LetHimLook(TutorialStep step) => step.HandsFree().For(SecondsToLook).Until(() => goesOn = PlayersHand.IsTapping);
}
