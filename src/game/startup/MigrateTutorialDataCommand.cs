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
        "main_tutorial",
        "gems_tutorial",
        "daily_bonus_tutorial",
        "exchange_tutorial",
        "tiers_tutorial",
        "mini_mine_tutorial",
        "mini_mine_unlocked_tutorial",
        "diamond_mine_tutorial",
        "diamond_mine_unlocked_tutorial",
        "prestige_upgrade_tutorial",
        "gacha_tutorial",
        "tokens_tutorial",
        "vip_bonus_tutorial",
        "ruby_mine_tutorial",
        "ruby_mine_unlocked_tutorial",
        "emerald_mine_tutorial",
        "emerald_mine_unlocked_tutorial",
    ];

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    public override void Execute()
    {
        var preferences = Host.Current.Preferences;
        var done = Tutorials.Where(tutorial => preferences.GetInt(OldMark + tutorial) == 1).ToList();

        if (done.Count == 0)
        {
            return;
        }

        done.ForEach(tutorial => preferences.Delete(OldMark + tutorial));
        TutorialService.LoadTutorialData(new TutorialData { TutorialIds = done });
    }
}
