using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Lessons;

/// <summary>Takes over the tutorials that old versions marked as done one by one.</summary>
public sealed class MigrateTutorialDataCommand(ITutorialService tutorialService) : Command
{
    private const string OldMark = "tutorial_done_";

    /// <summary>They never had such a mark.</summary>
    private static readonly string[] Unmarked =
    [
        ShaftwellTutorials.Prestige,
        ShaftwellTutorials.StatisticPanel,
        ShaftwellTutorials.InventoryOldPlayers,
        ShaftwellTutorials.MissionsOldPlayers,
        ShaftwellTutorials.RankUpOldPlayers,
    ];

    public override void Execute()
    {
        var preferences = Host.Current.Preferences;
        var done = ShaftwellTutorials.All.Except(Unmarked).Where(tutorial => preferences.GetBool(OldMark + tutorial)).ToList();

        if (done.Count == 0)
        {
            return;
        }

        done.ForEach(tutorial => preferences.Delete(OldMark + tutorial));
        tutorialService.LoadTutorialData(new TutorialData { TutorialIds = done });
    }
}
