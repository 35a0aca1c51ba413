using Shaftwell.Production;
using Shaftwell.Upgrades;
using Shaftwell.Ui;
using Wicker.Models;

namespace GameTests.Upgrades;

public sealed class ScratchTests
{
    [Theory]
    [InlineData(0.03, 1)]
    [InlineData(0.15, 1)]
    [InlineData(0.4, 1)]
    [InlineData(0.15, 3)]
    public void Hold(double frame, int rank)
    {
        using var game = new GameRun(hasSite: true, player: $$"""{"Level":{{rank}},"Soft":9000}""");
        game.Play(9);
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMine);
        game.Play(1);
        UpgradeRow Best() => game.Host.Scene.All().OfType<UpgradeRow>().Single(static row => row.IsBrief);
        var log = new List<string>();
        var t = 0.0;
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(u => log.Add($"{t:0.0} {u.Key} {u.Level}"));
        var place = game.Host.Canvas.ToScreen(Area.Of(Best().Button).Centre);
        game.Host.Input.MoveMouse(place);
        for (var hold = 0; hold < 4; hold++)
        {
            game.Get<IPlayerModel>().Coins += 9000;
            log.Add($"{t:0.0} DOWN");
            game.Host.Input.Press(Engine.Input.Key.MouseLeft);
            for (var i = 0; i < 12 / frame; i++) { game.Host.Step(frame); t += frame; }
            log.Add($"{t:0.0} UP coins {game.Get<IPlayerModel>().Coins:0} offer {Best().Offer?.Key} {Best().Price} helpful {Best().Button.IsHelpful}");
            game.Host.Input.Release(Engine.Input.Key.MouseLeft);
            game.Play(2); t += 2;
        }
        Assert.Fail(string.Join("\n", log));
    }
}
