using Contexts.Injection;
using Engine.Canvas;
using Engine.Events;
using Engine.Input;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Shop;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace GameTests.Shop;

/// <summary>What is bought for money arrives once, whenever the game is killed; what is not bought can be tried again.</summary>
public sealed class StoreTests : RestartTests
{
    private const int Gems = 80;

    public StoreTests() => Write(new PlayerSave { Level = 3, Hard = 5 });

    [Fact]
    public void WhatIsPaidArrivesOnceHoweverOftenTheGameIsKilled()
    {
        using (var game = Start())
        {
            EnterShop(game);
            game.Tap("€0.99");
            game.Tap("Buy");
            Assert.NotNull(game.Host.Scene.First<PurchaseStateView>());
        }

        using (var game = Start())
        {
            Assert.Equal((5, 0), (game.Player.Hard, Payer.PurchaseCount));
            Assert.True(game.Get<ShopCatalog>().IsPending("gems_small"));
            Assert.Contains(game.Lines, line => line.Text.EndsWith("origin: restore"));

            // Killed in the very frame of the tap.
            game.Tap("Unpack", seconds: 0);
        }

        using (var game = Start())
        {
            Assert.Equal((5 + Gems, 1), (game.Player.Hard, Payer.PurchaseCount));
            Assert.Null(game.Host.Scene.First<PurchaseStateView>());
            Assert.Empty(game.Get<ShopCatalog>().PendingItems);
            Assert.Empty(game.Errors);
        }
    }

    /// <summary>As when its network fails, or the game is killed before it hears that the player has his goods.</summary>
    [Fact]
    public void WhatTheStoreTellsOfAgainIsNotGivenAgain()
    {
        var payment = new StorePurchase("gems_small", "No. 1");

        for (var i = 0; i < 2; i++)
        {
            var store = new GrumpyStore(PurchaseFailureReason.Unknown);
            using var game = Start(store);
            store.Paid.Raise(payment);
            game.Play(1);

            if (i == 0)
            {
                game.Tap("Unpack", seconds: 0);
                Assert.Empty(store.Confirmed);
                game.Play(1);
            }

            Assert.Equal([payment], store.Confirmed);
            Assert.Equal((5 + Gems, 1), (game.Player.Hard, Payer.PurchaseCount));
            Assert.Null(game.Host.Scene.First<PurchaseStateView>());
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void APackIsUnpackedInFrontOfThePlayer()
    {
        using var game = Start();
        EnterShop(game);
        game.Tap("€19.99");
        game.Tap("Buy");
        game.Tap("Unpack");
        Assert.NotNull(game.Host.Scene.First<ChestRewardCollectionWindowView>());
        Assert.Equal(5 + 1500, game.Player.Hard);
        Assert.Equal(8, game.Get<IInventory>().Get<EpicChestInventoryItem>().Amount);
        Assert.Equal(10, game.Get<IInventory>().Get<LargeFastForwardInventoryItem>().Amount);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheLogTellsOfStarterPacks()
    {
        using var game = Start();
        game.Get<IAPService>().Purchase("starter_bundle");
        game.Play(1);
        game.Tap("Buy");
        Assert.Contains(game.Lines, static line => line.Text.Contains("starter_pack_puchase"));
    }

    [Fact]
    public void NobodyPaysByAccident()
    {
        using var game = Start();
        EnterShop(game);
        game.Tap("Starter pack");
        Assert.Null(game.Host.Scene.First<TestStoreSheet>());

        // The second tap of a hasty finger.
        game.Tap("€19.99", seconds: 0.3);
        game.Tap("Buy", seconds: 0.1);
        game.Tap("Cancel");
        Assert.Equal(5, game.Player.Hard);
    }

    [Fact]
    public void WhoCancelsCanTryAgain()
    {
        using var game = Start();
        EnterShop(game);
        game.Tap("€0.99");
        game.Tap("Cancel");
        game.Tap("OK");
        game.Tap("€0.99");

        // The sheet lies in front, so the key means it and not the shop.
        game.Press(Key.Back);
        game.Tap("Cancelled");
        game.Tap("OK");
        game.Tap("€0.99");
        game.Tap("Buy");
        game.Tap("Unpack");
        Assert.Equal(5 + Gems, game.Player.Hard);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(PurchaseFailureReason.UserCancelled, "Cancelled")]
    [InlineData(PurchaseFailureReason.PaymentDeclined, "That went wrong")]
    [InlineData(PurchaseFailureReason.Unknown, "No connection")]
    [InlineData(null, "No connection")] // the store has never answered
    public void ThePlayerIsToldWhyNothingWasBought(PurchaseFailureReason? reason, string title)
    {
        using var game = Start(new GrumpyStore(reason));
        EnterShop(game);
        var price = reason == null ? "0.99" : "$0.99";

        // Twice, for it can be tried again.
        for (var i = 0; i < 2; i++)
        {
            game.Tap(price);
            game.Tap(title);
            game.Tap("OK");
            Assert.Null(game.Host.Scene.First<PurchaseStateView>());
        }

        Assert.Equal((5, 0), (game.Player.Hard, Payer.PurchaseCount));
    }

    [Fact]
    public void WhatIsPaidWaitsForTheEndOfALesson()
    {
        using var game = Start();
        EnterShop(game);
        game.Tap("€0.99");
        game.Tap("Buy");
        var lesson = new Tutorial("lesson");
        var step = new TutorialStep();
        game.Get<Injector>().Inject(step);
        lesson.Steps.Add(step);
        game.Get<IMiningWindowService>().TutorialStartHideWindows();
        game.Get<TutorialService>().StartTutorial(lesson);
        game.Play(1);
        Assert.Null(game.Host.Scene.First<PurchaseStateView>());

        game.Get<TutorialService>().OnStepDone();
        game.Play(1);
        game.Tap("Unpack");
        Assert.Equal(5 + Gems, game.Player.Hard);
        Assert.Empty(game.Errors);
    }

    /// <summary>Whoever leaves it open for long is taught meanwhile. This lesson closes for good what it finds, and ends since there is no exchange.</summary>
    [Fact]
    public void WhatIsPaidComesBackAfterALessonThatClosesAllElse()
    {
        using var game = Start();
        EnterShop(game);
        game.Tap("€0.99");
        game.Tap("Buy");
        game.Get<TutorialService>().Skipped = [];
        game.Get<StartTutorialSignal>().BeginNow(ShaftwellTutorials.Exchange);
        game.Play(1);
        Assert.Null(game.Host.Scene.First<PurchaseStateView>());
        game.Play(22);
        game.Tap("Unpack");
        Assert.Equal(5 + Gems, game.Player.Hard);
        Assert.False(game.IsOpen<ShopView>());
    }

    /// <summary>A store may take its time, and the player goes on meanwhile. A lesson that has not begun holds up nothing of his.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatIsPaidWhileAChestIsOpenComesAfterIt(bool hasLessonToCome)
    {
        using var game = Start();

        if (hasLessonToCome)
        {
            game.Get<TutorialService>().Skipped = [];
            game.Get<TutorialService>().AddTutorialToQueue(ShaftwellTutorials.Exchange);
        }

        game.Get<IAPService>().Purchase("gems_small");
        game.Get<IMiningRewardService>().AddReward(
            new AnimatedChestReward(ChestTypes.Custom, [new CurrencyReward(1, CurrencyType.Hard)]), resolve: true, showSfx: true);
        game.Play(2);
        game.Tap("Buy");
        game.Tap("Tap to continue");
        game.PlayUntil(() => !game.IsOpen<ChestRewardCollectionWindowView>()).Play(1);
        game.Tap("Unpack");
        Assert.Equal(5 + 1 + Gems, game.Player.Hard);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void LessonKeepsItsWindowWhenAPurchaseEnds()
    {
        using var game = Start();
        EnterShop(game);
        game.Tap("€0.99");
        var step = new TutorialStep();
        game.Get<Injector>().Inject(step);
        game.Get<TutorialService>().StartTutorial(new Tutorial("lesson") { Steps = { step } });
        game.Tap("Buy");
        Assert.True(game.IsOpen<ShopView>());
        game.Get<TutorialService>().OnStepDone();
        game.Play(1);
        game.Close(WindowLayers.Window);
        game.Play(1);
        game.Tap("Unpack");
        Assert.Equal(5 + Gems, game.Player.Hard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingBehindTheStoreCanBeTapped(bool isAfterNotice)
    {
        using var game = Start();
        game.Host.Screen.Resize(1280, 720); // the store covers no button
        game.Host.Scene.Add(new CanvasLayer { Order = HudFrame.Order, Content = { new HudButtons() } });
        game.Play(1);

        if (isAfterNotice)
        {
            game.Open<AlertView>(options: new AlertOptions { Message = "No connection" });
            game.Play(0.5);
        }

        game.Get<IAPService>().Purchase("gems_small");
        game.Play(3);
        game.Tap("Shop");
        Assert.False(game.IsOpen<ShopView>());
        game.Tap("Cancel");
        game.Tap("OK");
        game.Tap("Shop");
        Assert.True(game.IsOpen<ShopView>());
    }

    [Fact]
    public void TheStoreSellsOneThingAtATime()
    {
        using var game = Start();
        var (first, second) = (game.Get<ShopCatalog>().Items[0], game.Get<ShopCatalog>().Items[1]);

        foreach (var item in (ShopItem[])[first, second])
        {
            item.Buy(EPurchaseOrigin.store);
            game.Get<IAPService>().Purchase(item.Id);
        }

        Assert.False(first.Available);
        Assert.True(second.Available);
    }

    private GameRun Start(IAppStore? store = null) =>
        new GameRun(Folder, platform: store == null ? null : new Platform { Store = () => store }).Play(8);

    private static void EnterShop(GameRun game)
    {
        game.Host.Screen.Resize(1080, 2400);
        game.Open<ShopView>(options: new ShopViewOptions { Path = "hc_counter" });
        game.Play(1.5);
    }

    /// <summary>Sells nothing, and says why. Without a reason it does not even open.</summary>
    private sealed class GrumpyStore(PurchaseFailureReason? reason) : IAppStore
    {
        public Event<IReadOnlyList<StoreProduct>> Opened { get; } = new();

        public Event<StoreTrouble> Refused { get; } = new();

        public Event<StorePurchase> Paid { get; } = new();

        public Event<PurchaseFailure> Failed { get; } = new();

        public List<StorePurchase> Confirmed { get; } = [];

        public void Open(IReadOnlyList<CatalogueEntry> products)
        {
            if (reason == null)
            {
                Refused.Raise(StoreTrouble.PurchasingUnavailable);
            }
            else
            {
                Opened.Raise([.. products.Select(entry => new StoreProduct(entry.Id, $"${entry.Price}", entry.Price))]);
            }
        }

        public void Buy(string productId) => Failed.Raise(new PurchaseFailure(productId, reason!.Value));

        public void Confirm(StorePurchase purchase) => Confirmed.Add(purchase);
    }
}
