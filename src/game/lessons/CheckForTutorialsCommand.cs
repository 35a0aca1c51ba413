using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Tutorial;
using Wicker.Models;
using Wicker.Payloads;

namespace Shaftwell.Lessons;

/// <summary>Asks for the lessons that are due at the player's rank, at each start and at each new rank.</summary>
public sealed class CheckForTutorialsCommand : Command
{
    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public TutorialModel TutorialModel { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public StartTutorialSignal StartTutorialSignal { get; set; } = null!;

    [Inject]
    public SaveAllSignal SaveAllSignal { get; set; } = null!;

    /// <summary>Nothing is kept while the first lesson runs, so it always finds the site as a new player does.</summary>
    private bool IsSiteNew => EnvironmentModel.GetRegister(UnitModelVariations.Upgradable).Values
        .All(static unit => unit.Level <= unit.InitialLevel);

    public override void Execute()
    {
        var flow = TutorialModel.GetParams(ShaftwellTutorials.Main)?.TutorialFlow;
        var firstRank = flow == TutorialModel.SecondFlow ? 1 : 0;

        if (PlayerModel.Level == firstRank && IsSiteNew)
        {
            StartTutorialSignal.Dispatch(ShaftwellTutorials.Main, false);
        }
        else if (PlayerModel.Level >= firstRank
            && TutorialService.CurrentTutorialId != ShaftwellTutorials.Main
            && !TutorialService.IsTutorialDone(ShaftwellTutorials.Main))
        {
            // Its record was lost, or the game was closed in its last steps. The site must not wait for it for ever, nor
            // can the player be asked to buy what he has.
            TutorialService.SetTutorialAsDone(ShaftwellTutorials.Main);
            SaveAllSignal.Dispatch(true);
        }
    }
}
