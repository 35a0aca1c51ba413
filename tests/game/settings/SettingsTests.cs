using Engine.Device;
using Shaftwell.Settings;
using Shaftwell.Ui;

namespace GameTests.Settings;

/// <summary>What the player changes in the settings, from his tap to the next start.</summary>
public sealed class SettingsTests : RestartTests
{
    [Fact]
    public void SoundThatIsTurnedOffStaysOffUntilItIsTurnedOn()
    {
        using (var game = Open())
        {
            Assert.Contains(game.Host.Sounds.Voices, static voice => voice.Level > 0);
            Switch(game);
            Assert.DoesNotContain(game.Host.Sounds.Voices, static voice => voice.Level > 0);
            game.Host.Quit();
        }

        using var next = Open();
        Assert.NotEmpty(next.Host.Sounds.Voices);
        Assert.DoesNotContain(next.Host.Sounds.Voices, static voice => voice.Level > 0);
        Switch(next);
        Assert.Contains(next.Host.Sounds.Voices, static voice => voice.Level > 0);

        static void Switch(GameRun game)
        {
            game.Tap(game.Host.Scene.All<SettingsOption>().First().Children.OfType<ToggleView>().Single());
            game.Play(0.5);
        }
    }

    [Fact]
    public void WhoeverTapsTwiceWritesOneMail()
    {
        using var game = Open();
        var program = new TaskCompletionSource<bool>();
        var links = (NotedLinks)game.Host.Links;
        links.IsTaken = program.Task;
        game.Tap("Contact us");
        game.Tap("Contact us");
        Assert.StartsWith("mailto:help", Assert.Single(links.Opened));
        program.SetResult(true);
        game.Play(1);
        game.Close(WindowLayers.All);
        game.Play(1);
        game.Open<SettingsWindow>();
        game.Play(1);
        game.Tap("Contact us");
        Assert.Equal(2, links.Opened.Count);
    }

    private GameRun Open()
    {
        var game = new GameRun(Folder, hasSite: true).Play(8);
        game.Get<MailSupportModel>().Mail = "help@shaftwell.org";
        game.Open<SettingsWindow>();
        return game.Play(1);
    }
}
