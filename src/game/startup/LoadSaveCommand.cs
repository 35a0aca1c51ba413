using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Scene;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Startup;

/// <summary>
/// Gives the player his coins and the site its levels, and lets changes be written from now on. Managers, bonuses and offers come
/// back in later steps.
/// </summary>
public sealed class LoadSaveCommand(
    SaveService saves,
    IMiningPlayerModel playerModel,
    GameFlowModel gameFlowModel,
    OfflineService offlineService,
    DailyBonusModel dailyBonus,
    WelcomeBonusModel welcomeBonus,
    PrestigeService prestigeService,
    SkinPackService skinPackService,
    LocalizationService localizationService,
    TutorialService tutorialService,
    EnvironmentModel environmentModel)
    : Command
{
    public override void Execute()
    {
        saves.Keep(PlayerSave.FileName, playerModel.GetSave, playerModel.RestoreSave).When(playerModel.Update);

        // Ranks beyond the last one have no missions, and nobody could leave them.
        playerModel.Level = Math.Min(playerModel.Level, PrestigeService.LastRank);

        if (tutorialService.Skipped.Contains(ShaftwellTutorials.Main))
        {
            playerModel.Level = Math.Max(playerModel.Level, 1);
            tutorialService.SetTutorialAsDone(ShaftwellTutorials.Main);
        }

        saves.Keep(GameFlowModel.BoughtFile, gameFlowModel.GetBought, gameFlowModel.RestoreBought).When(gameFlowModel.Update);
        saves.Keep("known_mines.data", gameFlowModel.GetKnown, gameFlowModel.RestoreKnown, gameFlowModel.KnowAllOfRank)
            .When(gameFlowModel.Update);
        saves.Keep("OfflineService.data", () => offlineService.SaveData, offlineService.InitializeFromSavings)
            .When(offlineService.SaveUpdate);
        saves.Keep("WelcomeBonusModel.data", () => welcomeBonus.SaveData, welcomeBonus.InitializeFromSavings)
            .When(welcomeBonus.Update);
        saves.Keep("dailybonus.data", dailyBonus.GetData, dailyBonus.Restore, dailyBonus.Initialize).When(dailyBonus.Update);
        prestigeService.RecreateMissionsForLevel();
        saves.Keep("prestige.data", prestigeService.GetSaves, prestigeService.Restore, prestigeService.FillBar, "Lost prestige save {0}")
            .When(prestigeService.Update);
        saves.Keep("SkinPackSettings.data", skinPackService.GetSaves, skinPackService.Restore, lost: "Lost skin pack settings save {0}")
            .When(skinPackService.Update);
        saves.Keep("Localization.data", localizationService.GetSaves, localizationService.Restore, lost: "Lost localization save {0}")
            .When(localizationService.Update)
            .Always();
        saves.Keep("TutorialSave.data", tutorialService.GetTutorialData, tutorialService.LoadTutorialData)
            .When(tutorialService.Learnt);
        saves.Keep(EnvironmentModel.FileName, environmentModel.GetData, environmentModel.Restore, lost: "Save was lost. Dump: {1}")
            .When(environmentModel.UnitUpdate, static change => change == UnitModel.NewLevel);
        saves.Begin();
    }
}
