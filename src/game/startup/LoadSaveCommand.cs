using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Scene;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Startup;

/// <summary>Gives the site its saved state. From here on, what changes is kept.</summary>
public sealed class LoadSaveCommand : Command
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public OfflineService OfflineService { get; set; } = null!;

    [Inject]
    public DailyBonusModel DailyBonus { get; set; } = null!;

    [Inject]
    public WelcomeBonusModel WelcomeBonus { get; set; } = null!;

    [Inject]
    public PrestigeService PrestigeService { get; set; } = null!;

    [Inject]
    public SkinPackService SkinPackService { get; set; } = null!;

    [Inject]
    public LocalizationService LocalizationService { get; set; } = null!;

    [Inject]
    public TutorialService TutorialService { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    public override void Execute()
    {
        Saves.Keep("player.save", PlayerModel.GetSave, PlayerModel.RestoreSave).When(PlayerModel.Update);

        // Ranks beyond the last one have no missions, and nobody could leave them.
        PlayerModel.Level = Math.Min(PlayerModel.Level, PrestigeService.LastRank);

        if (TutorialService.Skipped.Contains(ShaftwellTutorials.Main))
        {
            PlayerModel.Level = Math.Max(PlayerModel.Level, 1);
            TutorialService.SetTutorialAsDone(ShaftwellTutorials.Main);
        }

        Saves.Keep("building.data", GameFlowModel.GetBought, GameFlowModel.RestoreBought).When(GameFlowModel.Update);
        Saves.Keep("known_mines.data", GameFlowModel.GetKnown, GameFlowModel.RestoreKnown, GameFlowModel.KnowAllOfRank)
            .When(GameFlowModel.Update);
        Saves.Keep("OfflineService.data", () => OfflineService.SaveData, OfflineService.InitializeFromSavings)
            .When(OfflineService.SaveUpdate);
        Saves.Keep("WelcomeBonusModel.data", () => WelcomeBonus.SaveData, WelcomeBonus.InitializeFromSavings)
            .When(WelcomeBonus.Update);
        Saves.Keep("dailybonus.data", DailyBonus.GetData, DailyBonus.Restore, DailyBonus.Initialize).When(DailyBonus.Update);
        PrestigeService.RecreateMissionsForLevel();
        const string lostMissions = "Lost prestige save {0}";
        Saves.Keep(
            "prestige.data",
            PrestigeService.GetSaves,
            PrestigeService.Restore,
            PrestigeService.FillBar,
            lostMissions).When(PrestigeService.Update);
        const string lostSkins = "Lost skin pack settings save {0}";
        Saves.Keep("SkinPackSettings.data", SkinPackService.GetSaves, SkinPackService.Restore, lost: lostSkins)
            .When(SkinPackService.Update);
        const string lostLanguage = "Lost localization save {0}";
        Saves.Keep("Localization.data", LocalizationService.GetSaves, LocalizationService.Restore, lost: lostLanguage)
            .When(LocalizationService.Update)
            .Always();
        Saves.Keep("TutorialSave.data", TutorialService.GetTutorialData, TutorialService.LoadTutorialData)
            .When(TutorialService.OnTutorialCompleteEvent);
        Saves.Keep("game.data", EnvironmentModel.GetData, EnvironmentModel.Restore, lost: "Save was lost. Dump: {1}")
            .When(EnvironmentModel.UnitUpdate, static change => change == UnitModel.NewLevel);
        EnvironmentModel.Ready = true;
        Saves.Begin();
    }
}
