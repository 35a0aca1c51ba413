using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Tutorial;
using Wicker.Services;

namespace Shaftwell.Lessons;

/// <summary>Takes from the configuration which version of each lesson is shown. Then it is known which are over.</summary>
public sealed class LoadTutorialModelCommand(IRemoteConfig remoteConfig, TutorialModel tutorialModel, Gates gates)
    : Command
{
    /// <summary>The lessons that can have several versions. Each has a document of its name; all others have just one.</summary>
    public static IReadOnlyList<string> WithVersions { get; } =
    [
        .. ShaftwellTutorials.All.Except(
        [
            ShaftwellTutorials.StatisticPanel,
            ShaftwellTutorials.InventoryOldPlayers,
            ShaftwellTutorials.MissionsOldPlayers,
            ShaftwellTutorials.RankUpOldPlayers,
        ]),
    ];

    public override void Execute()
    {
        foreach (var tutorialId in WithVersions)
        {
            tutorialModel.TutorialParams[tutorialId] =
                remoteConfig.TryGet<TutorialModel.TutorialParameters>(tutorialId, out var parameters)
                    ? parameters
                    : new TutorialModel.TutorialParameters();
        }

        gates.Look();
    }
}
