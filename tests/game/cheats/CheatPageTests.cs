/*
 * Runs the entries of the cheat pages on a game and checks what becomes of money, managers,
 * tutorials and chests. Start builds the game on Folder and plays it for 8 seconds, then Open
 * builds the cheat screen, without which the register stays empty. Most checks call single entries
 * by id through Run, while one test goes through the pages and uses Shown and ArgumentsFor to pick
 * entries and fill in their parameters.
 */
using Contexts.Injection;
using Shaftwell.Cheats;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace GameTests.Cheats;

/// <summary>The cheat pages on a running game, as a developer uses them.</summary>
public sealed class CheatPageTests : RestartTests
{
    private const string Reset = "reset_game";

    [Fact]
    public void NoPlayerMeetsACheat()
    {
        // Open is left out on purpose here: without the command neither the register nor the scene
        // may hold anything of the cheats.
        using var game = Start(rank: 6);
        Assert.Empty(game.Get<ICheatService>().CheatsRegister);
        Assert.DoesNotContain(game.Host.Scene.All(), static part => part is CheatViewBase);
    }

    [Fact]
    public void EachEntryOfEachPageWorks()
    {
        using var game = Start(rank: 6);
        var (screen, cheats) = Open(game);
        Assert.Contains(cheats.CheatsRegister.Keys, static page => page.Instance is ManagersCheats);

        foreach (var (page, entries) in cheats.CheatsRegister)
        {
            // The page is selected and given 0.1 seconds before its entries run, so that its views
            // can ask for what they show.
            screen.PageSelectedHandler(page);
            game.Play(0.1);

            // ToList fixes the selection before the first entry runs, so an entry that changes
            // what the page holds cannot disturb the loop.
            foreach (var entry in entries.SelectMany(Shown).Where(static entry => entry.Id != Reset).ToList())
            {
                entry.Execute(ArgumentsFor(entry));
                game.Host.Step(0.05);
                // Checked after each entry, so that the message names the one that caused the
                // error.
                Assert.True(!game.Errors.Any(), $"{page.Name}, {entry.Name} ({entry.Id}): {game.Errors.FirstOrDefault()}");
            }
        }

        screen.Hide();
        game.Play(20);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void MoneyIsNeverLessThanNothingNorMoreThanTheMost()
    {
        using var game = Start(rank: 6);
        var cheats = Open(game).Cheats;
        var player = game.Player;

        Run(cheats, "coins_set_max");
        Run(cheats, "hc_set_max");
        Run(cheats, "pc_set_max");
        Assert.Equal((2147483647, 536870911, 536870911), (player.Coins, player.Hard, player.PrestigeCurrency));
        Run(cheats, "coins_reset");
        // More is taken than there is, so the amount stops at 0. Adding a negative amount stops
        // there too, and removing -5 coins must not turn into a gift of 5. Only the last entry
        // leaves something, and its fraction is kept.
        Run(cheats, "hc_remove", "1000000000");
        Run(cheats, "pc_add", "-1000000000");
        Run(cheats, "coins_remove", "-5");
        Run(cheats, "pc_add", "2.5");
        Assert.Equal((0, 0, 2.5), (player.Coins, player.Hard, player.PrestigeCurrency));

        // A level of -3 becomes 1, and taking experience away stops at ExpLow, the lower end of
        // that level.
        Run(cheats, "prestige_set", "-3");
        Run(cheats, "xp_add", "-50");
        Assert.Equal((1, player.ExpLow), (player.Level, player.Experience));
        Run(cheats, "prestige_complete_missions");
        Assert.True(game.Get<PrestigeService>().IsAllMissionsFinished());
        Assert.Throws<FormatException>(() => Run(cheats, "prestige_set", "two"));
    }

    [Fact]
    public void ManagersKeepToTheirLevelsAndCardsAndAreSaved()
    {
        // The block disposes the first game before the second one opens the same folder, and Quit
        // comes before that, so the second game can find what was saved.
        using (var game = Start(rank: 6))
        {
            var cheats = Open(game).Cheats;
            var ada = game.Get<IStaffCollectionModel>().StaffList[0];
            Run(cheats, "unlock_all");
            Assert.All(game.Get<IStaffCollectionModel>().StaffList, static person => Assert.True(person.IsMaxLevel));
            // Assigned by hand first, so that lock_all has an assignment to clear.
            ada.Assign = true;
            Run(cheats, "lock_all");
            Assert.False(ada.IsUnlocked || ada.Assign);
            // 99 is cut to the highest level. After going back to level 1, 100000 cards must leave
            // none in the bank.
            Run(cheats, "staff_level_set", ada, "99");
            Assert.Equal(ada.MaxLevel, ada.Level);
            Run(cheats, "staff_level_set", ada, "1");
            Run(cheats, "staff_cards_set", ada, "100000");
            Assert.Equal(0, ada.CardsBankLeft);
            game.Host.Quit();
        }

        using var next = Start(rank: null);
        // The var pattern always matches and only gives the manager a name for the second half of
        // the pair.
        Assert.Equal((1, 0), (next.Get<IStaffCollectionModel>().StaffList[0] is var again ? again.Level : 0, again.CardsBankLeft));
    }

    [Fact]
    public void SwitchesShowWhatIsAndChangeIt()
    {
        using var game = Start(rank: 6);
        var cheats = Open(game).Cheats;
        var tutorials = game.Get<TutorialConfig>();
        // One disabled tutorial is enough for the switch to read false, so the first toggle
        // enables them all and the second disables all 18.
        tutorials.DisableTutorial(ShaftwellTutorials.Gacha);
        Assert.Equal(false, Run(cheats, "all_tutorial_get"));
        Run(cheats, "all_tutorial_toggle");
        Assert.Empty(tutorials.GetDisabledTutorials());
        Run(cheats, "all_tutorial_toggle");
        Assert.Equal(18, tutorials.GetDisabledTutorials().Count);

        var chest = game.Get<IGameShopModel>().Items[0];
        var (amount, unlocks) = (chest.CurrentItemAmount, chest.UnlockTime);
        Run(cheats, "free_chest_unlock");
        Assert.Equal(amount + 1, chest.CurrentItemAmount);

        Run(cheats, "hitbox_toggle");
        Assert.True(SWUISettings.Def.DebugDraw);
        // A speed far below 1 must come out as 1 on the excavators.
        Run(cheats, "gold_mine_speed_set", 0.01f);
        Assert.All(game.Host.Scene.All<ExcavatorController>(), static digger => Assert.Equal(1, digger.Speed));
    }

    /// <summary>
    /// Without a rank no player is passed in, so the game goes on from what the folder holds.
    /// </summary>
    private GameRun Start(int? rank)
    {
        var player = rank is { } level ? new PlayerSave { Level = level, Soft = 5e7, Hard = 300 } : null;
        var game = new GameRun(Folder, hasSite: true, player: player);
        game.Play(8);
        return game;
    }

    /// <summary>
    /// The parts of the pair are evaluated from left to right, so the screen is built before the
    /// service is handed out with its entries.
    /// </summary>
    private static (CheatScreenView Screen, ICheatService Cheats) Open(GameRun game)
    {
        var command = game.Get<Injector>().Make<InitializeCheatsCommand>();
        return (command.BuildScreen(), game.Get<ICheatService>());
    }

    /// <summary>
    /// Searches all the pages and takes the first entry with that id; an unknown id throws instead
    /// of passing silently.
    /// </summary>
    private static object? Run(ICheatService cheats, string id, params object?[] arguments) =>
        cheats.CheatsRegister.Values.SelectMany(static entries => entries).First(entry => entry.Id == id).Execute(arguments);

    /// <summary>What the developer finds on the page. His views have asked for the rest.</summary>
    private static IEnumerable<CheatMethodReference> Shown(CheatMethodReference entry) => entry switch
    {
        { IsHidden: true } or { MethodType: CheatMethodTypes.Listener } => [],
        { MethodType: CheatMethodTypes.Enumerator } => entry.Dependencies.SelectMany(Shown),
        _ => [entry],
    };

    /// <summary>
    /// Operations get the text "2" for each parameter, as if typed in. An entry with a Link gets
    /// one fewer, so three parameters take two texts.
    /// </summary>
    private static object?[] ArgumentsFor(CheatMethodReference entry) => entry.MethodType switch
    {
        CheatMethodTypes.Operation => [.. entry.ParametersInfo.Skip(entry.Link == null ? 0 : 1).Select(static _ => "2")],
        CheatMethodTypes.Range => [0.5f],
        _ => [],
    };
}
