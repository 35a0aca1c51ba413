using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Tutorial;
using Wicker.Services;

namespace Shaftwell.Lessons;

/// <summary>Takes from the configuration which version of each lesson is shown. Then it is known which are over.</summary>
public sealed class LoadTutorialModelCommand : Command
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

    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public TutorialModel TutorialModel { get; set; } = null!;

    [Inject]
    public Gates Gates { get; set; } = null!;

    public override void Execute()
    {
        foreach (var tutorialId in WithVersions)
        {
            TutorialModel.TutorialParams[tutorialId] =
                RemoteConfig.TryGet<TutorialModel.TutorialParameters>(tutorialId, out var parameters)
                    ? parameters
                    : new TutorialModel.TutorialParameters();
        }

        Gates.Look();
    }
}
