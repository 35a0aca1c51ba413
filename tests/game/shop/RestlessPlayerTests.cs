using System.Numerics;
using Engine.Input;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Shop;
using Shaftwell.Ui;

namespace GameTests.Shop;

/// <summary>Taps about among all that he can buy, open and train, and never ends the game properly.</summary>
public sealed class RestlessPlayerTests : RestartTests
{
    private const int Lives = 5;
    private const int Taps = 150;

    [Theory]
    [InlineData(1, 1280, 720)]
    [InlineData(2, 540, 960)]
    [InlineData(3, 1280, 720)]
    [InlineData(4, 540, 960)]
    public void WhatHeHasIsThereAgainAfterEachKill(int seed, int width, int height)
    {
        var dice = new Random(seed);
        Write(new PlayerSave { Level = 3 + seed, Hard = 3000, PrestigeCurrency = 500, Soft = 1e6 });
        var before = "";
        var payments = 0;

        for (var life = 0; life < Lives; life++)
        {
            using var game = new GameRun(Folder, seed, hoursLater: life * 0.05);
            game.Host.Screen.Resize(width, height);
            game.Play(8);

            if (life > 0)
            {
                Assert.Equal(before, Describe(game));
            }

            for (var tap = 0; tap < Taps; tap++)
            {
                Act(game, dice);
                game.Play(dice.NextDouble() * 1.5);
            }

            before = Describe(game);
            payments = Payer.PurchaseCount;
            Assert.Empty(game.Errors);
        }

        Assert.NotEqual(0, payments);
    }

    private static string Describe(GameRun game) => string.Join(
        ", ",
        [
            $"{game.Player.Coins:0} coins, {game.Player.Hard} gems, {game.Player.PrestigeCurrency} tokens",
            $"{Payer.PurchaseCount} purchases",
            .. game.Get<ShopCatalog>().PendingItems.Select(static item => $"{item.Id} is paid"),
            .. game.Get<IInventory>().Items.Select(static item => $"{item.Amount} {item.GetType().Name}"),
            .. game.Get<IStaffCollectionModel>().StaffList.Where(static person => person.IsUnlocked)
                .Select(static person => $"{person.Name}: {person.Level}, {person.CardsCurrent} cards, at work {person.Assign}"),
        ]);

    private static void Act(GameRun game, Random dice)
    {
        if (game.Get<IMiningWindowService>().GetOpenWindowsCount(WindowLayers.All) == 0)
        {
            OpenAny(game, dice);
        }
        else if (dice.Next(20) == 0)
        {
            game.Press(Key.Back, 0);
        }
        else if (dice.Next(4) > 0 && game.Labels().Where(static label => label.Text.Length > 0).ToArray() is { Length: > 0 } words)
        {
            game.Tap(words[dice.Next(words.Length)]);
        }
        else
        {
            game.Tap(game.Host.Screen.Size * new Vector2(dice.NextSingle(), dice.NextSingle()));
        }
    }

    private static void OpenAny(GameRun game, Random dice)
    {
        switch (dice.Next(4))
        {
            case 0:
                game.Open<StaffCollectionView>(options: new StaffCollectionOptions());
                break;
            case 1:
                game.Open<SkinPackOfferPopupView>();
                break;
            case 2 when game.Get<OffersService>().GetCurrentOffer() is { } offer:
                game.Get<OfferWindows>().OpenOfferPopup(offer);
                break;
            default:
                game.Get<ShowShopSignal>().Dispatch("gacha");
                break;
        }
    }
}
