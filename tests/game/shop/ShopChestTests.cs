using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Shop;

namespace GameTests.Shop;

/// <summary>A chest of the shop, from its popup to what is in it.</summary>
public sealed class ShopChestTests : RestartTests
{
    private const int Gems = 99;

    public ShopChestTests() => Write(new PlayerSave { Level = 3, Hard = Gems });

    /// <summary>Opens a chest and kills the game in the next moment.</summary>
    [Theory]
    [InlineData(ChestTypes.Free, "Open for free", Gems, 1)]
    [InlineData(ChestTypes.Rare, "50", Gems - 50, 2)]
    public void ChestHoldsWhatItsPopupHasShown(ChestTypes kind, string button, double gems, int freeChests)
    {
        Belongings owned;

        using (var game = Start())
        {
            var (cards, fewestTokens, mostTokens) = OpenPopup(game, kind);
            game.Tap(button, seconds: 0.02);
            owned = Count(game);
            Assert.Equal((gems, freeChests, cards), (owned.Gems, owned.FreeChests, owned.Cards));
            Assert.InRange(owned.Tokens, fewestTokens, mostTokens);
            Assert.Equal(1, game.Get<IPrestigeService>().Missions.Single(mission => mission.Kind.Type == "quest_time_3").Amount);
            Assert.Empty(game.Errors);
        }

        using var next = Start();
        Assert.Equal(owned, Count(next));
        Assert.Equal(1, next.Get<ChestRewardCollectionModel>().GetChestIndex(kind));
    }

    [Fact]
    public void NothingIsOpenedWithoutAllOfItsPrice()
    {
        using var game = Start();
        var before = Count(game);
        OpenPopup(game, ChestTypes.Epic);
        game.Tap("100");
        Assert.Equal(before, Count(game));
        Assert.Null(game.Host.Scene.First<ChestRewardCollectionWindowView>());
    }

    /// <summary>Or a tap that is meant for the chest would buy what lies behind it.</summary>
    [Fact]
    public void ShopComesBackWhenThePlayerWantsIt()
    {
        using var game = Start();
        game.Open<ShopView>();
        game.Play(1);
        OpenPopup(game, ChestTypes.Free);
        game.Tap("Open for free");
        game.Play(3);
        var chest = game.Host.Scene.First<ChestRewardCollectionWindowView>()!;

        while (!chest.Element.Labels().Any(static label => label.Text == "Your treasure"))
        {
            chest.NextRewardButton.Click();
            game.Play(1);
        }

        game.Play(10);
        Assert.False(chest.IsLeaving);
        chest.NextRewardButton.Click();
        game.Play(1);
        Assert.NotNull(game.Host.Scene.First<ShopView>());
    }

    /// <returns>What it says about cards and tokens.</returns>
    private static (int Cards, int FewestTokens, int MostTokens) OpenPopup(GameRun game, ChestTypes kind)
    {
        game.Open<ChestPopupView>(options: new ShopChestOptions { ChestType = kind });
        game.Play(1);
        string[] texts = [.. game.Host.Scene.First<ChestPopupView>()!.SceneObject.Texts()];
        var tokens = texts[Array.IndexOf(texts, "Coins") + 1].Split('-');
        return (int.Parse(texts.Single(text => text.StartsWith('×'))[2..]), int.Parse(tokens[0]), int.Parse(tokens[^1]));
    }

    private static Belongings Count(GameRun game)
    {
        var player = game.Player;
        return new Belongings(
            player.Hard,
            player.PrestigeCurrency,
            game.Get<IStaffMissionModel>().TotalCardsStaffAmount,
            game.Get<IInventory>().Get<FreeChestInventoryItem>().Amount);
    }

    private GameRun Start() => new GameRun(Folder).Start();

    private sealed record Belongings(double Gems, double Tokens, int Cards, float FreeChests);
}
