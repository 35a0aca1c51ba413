/*
 * Checks the older cheat panel and the version label on a running game. Added to the scene as
 * components, both are destroyed at once; to use the panel all the same, Prepare injects it and
 * adds only its canvas. The tests then press buttons by their text through Press and read the
 * outcome from the player, the inventory or the texts on the canvas. The constructor plays 8
 * seconds before each test, on a game and panel of its own.
 */
using Contexts.Injection;
using Engine.Canvas;
using Engine.Input;
using Engine.Scene;
using Shaftwell.Cheats;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace GameTests.Cheats;

/// <summary>The panel from before the cheat screen: gone from the game at once, and whole for whoever calls it.</summary>
public sealed class CheatPanelTests : IDisposable
{
    /// <summary>
    /// The tests count on these amounts: taking 100 gems from 300 has to leave 200.
    /// </summary>
    private readonly GameRun game = new(hasSite: true, player: new() { Level = 6, Soft = 5e7, Hard = 300 });
    private readonly CheatPanelView panel = new();

    public CheatPanelTests() => game.Play(8);

    public void Dispose() => game.Dispose();

    [Fact]
    public void PlayerFindsNoCheatPanel()
    {
        var version = new ProjectVersionView("42");
        SceneObject[] places = [new() { panel }, new() { version, version.VersionFolderRect }];
        Array.ForEach(places, game.Host.Scene.Add);
        Assert.All(places, static place => Assert.True(place.IsDestroyed));
        // The button is held for 2 seconds, longer than the panel needs to open where it has been
        // prepared.
        game.Host.Input.Press(Key.MouseRight);
        game.Play(2);
        Assert.False(panel.Canvas.IsActive);
        string[] expected = [$"v{AppVersion.Version} (42)", game.Host.Device.Platform];
        Assert.Equal(expected, version.VersionFolderRect.Texts());
    }

    [Fact]
    public void TapPutsTheVersionAwayAndFetchesItBack()
    {
        var version = new ProjectVersionView("42").VersionFolderRect;
        game.Host.Scene.Add(new CanvasLayer("Version") { Order = 20000, Content = { version } });
        game.Play(0.1);
        game.Tap(game.Host.Device.Platform);
        game.Play(0.3);
        Assert.Equal(-500, version.Offset.Y);
        // Clicks the button directly, as the label has moved 500 away and a tap on its text might
        // not reach it.
        version.Get<Button>()!.Click();
        game.Play(0.3);
        Assert.Equal(0, version.Offset.Y);
    }

    [Fact]
    public void OpensAfterASecondAtItsFirstPage()
    {
        Prepare();
        // Prepare leaves the panel open, so it is closed first; otherwise the hold would have
        // nothing to show.
        panel.Close();
        game.Host.Input.Press(Key.MouseRight);

        // 20 steps of 0.05 make one second, which is not yet enough. Three more reach 1.15
        // seconds, past the limit by more than rounding could matter.
        Hold(steps: 20);
        Assert.False(panel.Canvas.Active);
        Hold(steps: 3);
        Assert.Contains("Add coins", Texts());
        Assert.DoesNotContain("Next day", Texts());

        void Hold(int steps)
        {
            for (var i = 0; i < steps; i++)
            {
                game.Host.Step(0.05);
                // Called by hand because only the canvas is in the scene, not the panel itself.
                panel.Update();
            }
        }
    }

    [Fact]
    public void AmountsKeepToWhatThereIs()
    {
        Prepare();
        var player = game.Player;
        // Removing a negative amount must not add coins.
        Press("Remove coins", "-5");
        Assert.Equal(5e7, player.Coins);
        Press("Remove coins", "1000000000000");
        Press("Remove gems", "100");
        // A lone minus sign is no number, so the gems stay at the 200 left by the press before.
        // Level 0 in turn is raised to 1.
        Press("Remove gems", "-");
        Press("Set level", "0");
        Assert.Equal((0, 200, 1), (player.Coins, player.Hard, player.Level));
        Press("Unlock all managers");
        Assert.All(game.Get<IStaffCollectionModel>().StaffList, static person => Assert.True(person is { Level: > 0, CardsBankLeft: 0 }));

        panel.Open("Inventory");
        var chests = game.Get<IInventory>().Items[0];
        var (amount, before) = (game.Host.Scene.All<CheatInputView>().First(static field => field.IsActive), chests.Amount);
        amount.Text = "7";
        Press("+");
        Assert.Equal(before + 7, chests.Amount);
        Assert.Contains($"Amount: {before + 7} new", Texts());
        // More than the inventory holds, so the amount stops at 0 without an error.
        amount.Text = "1000";
        Press("-");
        Assert.Equal(0, chests.Amount);
        // Shows that nothing has been reported so far, so the two messages compared at the end
        // come from the refused inputs alone.
        Assert.Empty(game.Errors);
        amount.Text = "NaN";
        Press("+");
        Assert.Equal(0, chests.Amount);
        // With 0 in stock, adding -3 asks for -3, the value named in the second message. The stock
        // has to stay as it was.
        amount.Text = "-3";
        Press("+");
        Assert.Equal(0, chests.Amount);
        string[] refusals =
        [
            "Cannot get operational amount for the inventory item from \"NaN\"",
            "Inventory item amount cannot be negative! Requested value is -3",
        ];
        Assert.Equal(refusals, game.Errors);
    }

    [Fact]
    public void ButtonsSayWhatHasBecomeOfTheirSwitches()
    {
        Prepare();
        panel.Open("Game");
        string[] switches =
            ["Main UI is ON", "Hitbox Debug: Off", "Use Reports: ON", "Chest info: OFF", "Rent proto. OFF", "dev_config"];
        // Each press looks for the text the button shows before its switch, so a button that
        // starts in another state fails here already.
        Array.ForEach(switches, text => Press(text));
        string[] flipped =
            ["Main UI is OFF", "Hitbox Debug: ON", "Use Reports: OFF", "Chest info: ON", "Rent proto. ON", "balance_config"];
        // Intersect keeps the order of the texts on the canvas, so this checks the order of the
        // buttons as well as their new texts.
        Assert.Equal(flipped, Texts().Intersect(flipped));
        // The switch for the main UI must have made the layers of the Hud fully transparent.
        Assert.All(game.Host.Scene.Find("GameRoot/Hud")!.Children.OfType<CanvasLayer>(), static layer => Assert.Equal(0, layer.Alpha));
        Press("Next day");
        Press("Set time to adapt", "12");
        game.Play(5);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Dependencies are injected first, as the later calls work with them. The frame at the end
    /// lets the opened page settle before a test reads or presses anything.
    /// </summary>
    private void Prepare()
    {
        game.Get<Injector>().Inject(panel);
        game.Host.Scene.Add(panel.Canvas);
        panel.SubscribeForCallbacks();
        panel.Open();
        game.Host.Step(0.05);
    }

    private IEnumerable<string> Texts() => panel.Canvas.Texts();

    /// <summary>Presses the first button of that text, with a number in the field beside it.</summary>
    private void Press(string text, string? number = null)
    {
        // Starts at the label and climbs to the CandyButton around it. A text that is missing, or
        // one outside such a button, ends in an exception.
        SceneObject button = panel.Canvas.Labels().First(label => label.Text == text);

        while (button is not CandyButton)
        {
            button = button.Parent!;
        }

        if (number != null)
        {
            // The field is looked for among the button's siblings, and Single demands exactly one
            // there, so a number cannot land in the field of another row.
            button.Parent!.Children.OfType<CheatInputView>().Single().Text = number;
        }

        ((CandyButton)button).Control.Clicked.Raise();
        // One frame lets labels and amounts follow the click before the test reads them.
        game.Host.Step(0.05);
    }
}
