using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Lessons;

/// <summary>What tokens are for: managers learn for them.</summary>
public sealed class TokensTutorialScript : TutorialScript
{
    private const double FirstTokens = 15;

    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IMiningRewardService RewardService { get; set; } = null!;
    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;
    [Inject] public ManagersUpgradeService ManagersUpgradeService { get; set; } = null!;

    /// <summary>Had managers before there was a lesson about them.</summary>
    private static bool OldPlayer => !Host.Current.Files.Has(GachaTutorialScript.Record);

    protected override void BuildDefaultTutorial()
    {
        // Without any, there is nothing to show yet. It is asked for again at the next start.
        if (StaffCollectionModel.HiredStaff == 0 || (!OldPlayer && PlayerModel.PrestigeCurrency < 1))
        {
            return;
        }

        if (OldPlayer && PlayerModel.PrestigeCurrency < FirstTokens)
        {
            RewardService.AddPrestigeCurrency(FirstTokens - PlayerModel.PrestigeCurrency);
        }

        Say("tuto_p3_22").TapToGoOn().Shaded().Show("tokens_counter");
        Say("tuto_p3_23", "attention_01").DialogAt(700).Shaded().Tap("manager_collection_btn", follows: false);

        if (!OldPlayer && StaffCollectionModel.StaffList.Exists(ManagersUpgradeService.CanRise))
        {
            TrainManager();
            ShowFirstManager("tuto_p3_26", "thumb_01");
        }
        else
        {
            ShowFirstManager("tuto_p3_24", "attention_02");
        }
    }

    private void TrainManager()
    {
        Say("tuto_p3_24", "attention_02").Named("TutorialStep_SelectManager").Shaded()
            .Find<StaffCollectionView>("manager_btn", managers => managers.ShowCard(ManagersUpgradeService.CanRise))
            .Tap("manager_btn", finger: (80, -160));
        Say("tuto_p3_25", pose: null).Flagged().Shaded().When<StaffUpgradeView>().Show("manager_sheet")
            .Tap("upgrade_manager_btn", finger: (100, -20));

        // The player sees what he has got for them.
        Watch().Named("TutorialStep_CloseWindow").For(1).ThenClose(WindowLayers.Popup);
    }

    private void ShowFirstManager(string text, string pose)
    {
        Say(text, pose).Named("TutorialStep_SelectManager").Shaded()
            .Find<StaffCollectionView>("manager_btn_2", static managers => managers.ShowCard(static _ => true))
            .Tap("manager_btn_2", finger: (80, -160)).MayOpen<StaffUpgradeView>();
        Watch().Named("TutorialStep_UnlockWindows").For(1);
    }
}
