using Contexts.Commands;
using Contexts.Injection;
using Engine;
using Shaftwell.Core;

namespace Shaftwell.Startup;

/// <summary>Takes over the tutorials that old versions marked as done one by one.</summary>
public sealed class MigrateTutorialDataCommand : Command
{
    private const string OldMark = "tutorial_done_";

    private static readonly string[] Tutorials =
    [
        ShaftwellTutorials.Main,
        ShaftwellTutorials.Gems,
        ShaftwellTutorials.DailyBonus,
        ShaftwellTutorials.Exchange,
        ShaftwellTutorials.Tiers,
        ShaftwellTutorials.MiniMine,
        ShaftwellTutorials.MiniMineUnlocked,
        ShaftwellTutorials.DiamondMine,
        ShaftwellTutorials.DiamondMineUnlocked,
        ShaftwellTutorials.PrestigeUpgrade,
        ShaftwellTutorials.Gacha,
        ShaftwellTutorials.Tokens,
        ShaftwellTutorials.VipBonus,
        ShaftwellTutorials.RubyMine,
        ShaftwellTutorials.RubyMineUnlocked,
        ShaftwellTutorials.EmeraldMine,
        ShaftwellTutorials.EmeraldMineUnlocked,
    ];

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    public override void Execute()
    {
        var preferences = Host.Current.Preferences;
        var done = Tutorials.Where(tutorial => preferences.GetBool(OldMark + tutorial)).ToList();

        if (done.Count == 0)
        {
            return;
        }

        done.ForEach(tutorial => preferences.Delete(OldMark + tutorial));
        TutorialService.LoadTutorialData(new TutorialData { TutorialIds = done });
    }
}
