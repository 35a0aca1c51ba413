using Engine.Canvas;
using Engine.Input;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace GameTests.Progression;

/// <summary>A player of the third rank, who has just found his first manager.</summary>
public sealed class ManagerWindowTests : IDisposable
{
    private readonly GameRun game = new(hasSite: true);
    private readonly PersonModel bruno;

    public ManagerWindowTests()
    {
        game.Play(9);
        bruno = game.Get<IStaffCollectionModel>().StaffList.Find(person => person.Id == 2)!;
        Player.Level = 3;
        Player.PrestigeCurrency = 100;
        game.PlayUntilThereIs("Managers");
    }

    private IMiningPlayerModel Player => game.Player;

    private double Store => game.Get<EnvironmentModel>().GetAbility(UpgradeTypes.GoldMineLargeMine);

    public void Dispose() => game.Dispose();

    [Fact]
    public void CardsOfAChestChangeTheBuildingInTheSameFrame()
    {
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(1);
        var row = (UpgradeRow)game.Host.Scene.All<UiTierUpgradeSlot>()
            .First(slot => slot.Model!.Type == UpgradeTypes.GoldMineLargeMine).SceneObject;
        var place = game.Host.Scene.All<PersonCardView>().First().SceneObject;
        var (figure, store) = (row.Progressbar.Text, Store);
        game.Get<IMiningRewardService>().AddReward(
            new ManagerCardsReward(1, bruno.Rarity) { Manager = bruno }, resolve: false, showSfx: false);
        Assert.True(bruno.Assign);
        Assert.Equal(store * 1.1, Store);
        Assert.NotEqual(figure, row.Progressbar.Text);
        Assert.Contains("+10%", place.Texts());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLooksForAManagerInABuildingIsBackThereAfterwards(bool hasOne)
    {
        bruno.Assign = hasOne;
        var windows = game.Get<IMiningWindowService>();
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(1);
        game.Tap(game.Host.Scene.All<ManagerPlace>().First());
        game.Play(1);
        Assert.True(game.IsOpen<StaffCollectionView>());
        Assert.All(game.Host.Scene.All<StaffView>(), static view => Assert.StartsWith("Gold", $"{view.Staff.Skill.Occupation}"));
        game.Close(WindowLayers.Window);
        game.Play(1);
        Assert.True(game.IsOpen<TierWindowView>());
        game.Close(WindowLayers.Window);
        game.Play(1);
        Assert.Equal(0, windows.GetOpenWindowsCount(WindowLayers.All));
    }

    /// <summary>The window comes back as it was opened.</summary>
    [Fact]
    public void WhoHasBoughtWhatHeWasSentForIsNotSentThereAgainAfterALookAtTheManagers()
    {
        var advice = game.Get<Advice>();
        var wanted = game.Unit(UpgradeTypes.Gold_Dumper_1_Size);
        Player.Coins = 1e6;
        game.OpenBuilding(wanted.Group, wanted).Play(1);
        game.Tap(game.Host.Scene.All<ManagerPlace>().First());
        game.Play(1);
        game.Close(WindowLayers.Window);
        game.Play(1);
        Assert.Equal(wanted, advice.Errand);
        wanted.Buy(spendMoney: false);
        game.Tap(game.Host.Scene.All<ManagerPlace>().First());
        game.Play(1);
        game.Close(WindowLayers.Window);
        game.Play(1);
        Assert.True(game.IsOpen<TierWindowView>());
        Assert.Null(advice.Errand);
    }

    /// <summary>Until the player has a window for his managers.</summary>
    [Fact]
    public void PlaceOfTheFirstManagerSaysWhatHeBrings()
    {
        using var early = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 });
        early.Play(8);
        var helper = early.Get<IStaffCollectionModel>().StaffList.Find(static person => person.Skill.Specialization == UpgradeTypes.ExchangeCoinsTrading)!;
        var income = early.Get<SoftCurrencyIncomeModel>();
        var before = income.TotalPerMinute;
        early.Get<IMiningRewardService>().AddReward(
            new ManagerCardsReward(1, helper.Rarity) { Manager = helper }, resolve: false, showSfx: false);
        early.Play(1);
        Assert.True(income.TotalPerMinute > before);

        // Where nobody works yet, the list takes the room of the managers.
        early.OpenBuilding(UpgradeGroups.GoldMine).Play(1);
        Assert.False(early.Host.Scene.All<ManagerPlaces>().Single().Active);
        early.OpenBuilding(helper.Skill.Occupation).Play(1);
        var place = early.Host.Scene.All<ManagerPlace>().First();
        Assert.Contains(AbilityText.OfIncome(income.TotalPerMinute - before), place.Texts());
        early.Tap(place);
        early.Play(0.5);
        Assert.False(early.IsOpen<StaffCollectionView>());
    }

    [Fact]
    public void PlayerTrainsHisManagerAndSendsHimHome()
    {
        (bruno.Level, bruno.CardsCurrent) = (1, 5);
        var store = Store;
        game.Tap("Managers");
        game.Tap("Level 1");
        game.Tap("Upgrade");
        Assert.Equal((2, 3), (bruno.Level, bruno.CardsCurrent));
        Assert.InRange(Player.PrestigeCurrency, 1, 99);
        Assert.True(bruno.Assign);
        Assert.Equal(store * 1.2, Store);
        game.Tap("Remove");
        Assert.False(bruno.Assign);
        Assert.Equal(store, Store);
        Assert.False(game.IsOpen<StaffUpgradeView>());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhoIsTrainedKeepsHisPlaceAmongTheCards()
    {
        foreach (var person in game.Get<IStaffCollectionModel>().StaffList.Take(3))
        {
            (person.Level, person.CardsCurrent) = (1, 50);
        }

        game.Tap("Managers");
        var cards = game.Host.Scene.All<StaffView>().Where(static view => view.Staff.IsUnlocked).ToList();
        var people = cards.ConvertAll(static card => card.Staff);
        Assert.True(game.Get<Training>().TryRaise(people[^1]));
        game.Play(1);
        Assert.Equal(people, cards.Select(static card => card.Staff));
        Assert.Contains("Level 2", cards[^1].SceneObject.Texts());
    }

    /// <summary>The player has many managers, and the last of them is worth his tokens most.</summary>
    [Fact]
    public void ListThatBeginsFurtherDownShowsThatThereAreMoreAbove()
    {
        var staff = game.Get<IStaffCollectionModel>().StaffList;
        staff.ForEach(static person => (person.Level, person.CardsCurrent) = (3, 0));
        var helper = staff.Find(static person => person.Skill.Specialization == UpgradeTypes.ExchangeCoinsTrading)!;
        (helper.Level, helper.CardsCurrent, helper.Assign) = (1, 500, true);
        game.Tap("Managers");
        game.Play(2);
        var list = game.Host.Scene.First<StaffCollectionView>()!.SceneObject.Parent!.GetAllBelow<PaperList>().Single();
        var cards = game.Host.Scene.All<StaffView>().ToLookup(view => view.Staff == helper, static view => Area.Of((Element)view.SceneObject));
        var edge = Area.Of(list).High.Y;
        Assert.InRange(cards[true].Single().High.Y, Area.Of(list).Low.Y, edge);
        Assert.Contains(cards[false], card => card.High.Y > edge && card.Low.Y < edge - 20);
    }

    /// <summary>What he brings is read on his chest.</summary>
    [Fact]
    public void HeldButtonTrainsOnForAsLongAsThereAreTokens()
    {
        var helper = game.Get<IStaffCollectionModel>().StaffList.Find(static person => person.Skill.Specialization == UpgradeTypes.ExchangeCoinsTrading)!;
        (helper.Level, helper.CardsCurrent, helper.Assign) = (1, 500, true);
        var prices = game.Get<ManagersUpgradeService>();
        Player.PrestigeCurrency = Enumerable.Range(1, 3).Sum(level => prices.GetUpgradeCost(helper.Rarity, level));
        game.Open<StaffUpgradeView>(options: new StaffUpgradeOptions { Person = helper });
        game.Play(1);
        var button = game.Host.Scene.First<StaffUpgradeView>()!.UpgradeButton;
        game.Host.Input.MoveMouse(game.MiddleOf(button));
        game.Host.Input.Press(Key.MouseLeft);
        game.Play(1);
        Assert.Equal(2, helper.Level);
        Assert.Single(game.Host.Scene.All<IncomeSign>());
        game.Play(6);
        Assert.Equal((4, 0), (helper.Level, Player.PrestigeCurrency));
        Assert.Empty(game.Host.Scene.All<IncomeSign>());
        game.Host.Input.Release(Key.MouseLeft);
        game.Play(1);
        Assert.Empty(game.Errors);
        Assert.True(game.IsOpen<StaffUpgradeView>());
    }

    /// <summary>Before that he brought nothing.</summary>
    [Fact]
    public void WhoFindsWorkByHisTrainingTellsWhatHeBrings()
    {
        var helper = game.Get<IStaffCollectionModel>().StaffList.Find(static person => person.Skill.Specialization == UpgradeTypes.ExchangeCoinsTrading)!;
        (helper.Level, helper.CardsCurrent) = (1, 500);
        var income = game.Get<SoftCurrencyIncomeModel>();
        var before = income.TotalPerMinute;
        game.Open<StaffUpgradeView>(options: new StaffUpgradeOptions { Person = helper });
        game.Play(1);
        game.Tap("Upgrade");
        Assert.True(helper.Assign);
        Assert.Equal(AbilityText.OfIncome(income.TotalPerMinute - before), game.Host.Scene.All<IncomeSign>().Single().Text);
    }

    [Fact]
    public void ManagerWhoLowersPricesIsTrainedAsAnyOther()
    {
        var thrifty = game.Get<IStaffCollectionModel>().StaffList
            .Find(static person => person.Skill.Specialization == UpgradeTypes.GoldMineUpgradesCost)!;
        (thrifty.Level, thrifty.CardsCurrent) = (1, 50);
        game.Open<StaffUpgradeView>(options: new StaffUpgradeOptions { Person = thrifty });
        game.Play(1);
        game.Tap("Upgrade");
        Assert.Equal(2, thrifty.Level);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhoIsNotFoundYetSaysWhatHeBringsOrWhenHeComes()
    {
        bruno.Level = 1;
        game.Tap("Managers");
        var locked = game.Host.Scene.All<StaffView>().Where(static view => view.Staff.IsLocked).ToList();
        var hopes = locked.ConvertAll(static view => string.Concat(view.SceneObject.Texts()));
        Assert.All(hopes.Take(7), static hope => Assert.EndsWith("%", hope));
        Assert.Equal(locked.Skip(7).Select(static view => $"Rank {view.Staff.RankRequired}"), hopes.Skip(7));

        // Both stand in the order that the player has chosen, as those do whom he has found.
        Assert.Equal(
            locked.OrderBy(static view => view.Staff.RankRequired > 3).ThenByDescending(static view => view.Staff.Rarity), locked);
    }

    /// <summary>Only one widens what holds up the gold. The others say what they are good for, or where to begin.</summary>
    [Fact]
    public void PlayerSeesWhatTrainingBringsBeforeHePays()
    {
        var staff = game.Get<IStaffCollectionModel>().StaffList.FindAll(static person => person.Skill.Specialization
            is UpgradeTypes.GoldRefineryGoldBar or UpgradeTypes.GoldMineGoldOre or UpgradeTypes.GoldMineUpgradesCost
            or UpgradeTypes.GoldMine_Refinery_QuickSales);
        staff.ForEach(static person => (person.Level, person.CardsCurrent, person.Assign) = (1, 50, true));
        var income = game.Get<SoftCurrencyIncomeModel>();
        var helpful = Assert.Single(staff, person => game.Get<IManagerWorth>().GainOf(person) >= 1);
        game.Tap("Managers");
        var promises = game.Host.Scene.All<StaffView>()
            .Where(static view => view.SceneObject.Texts().Any(static text => text.EndsWith("/min", StringComparison.Ordinal)));
        Assert.Equal([helpful], promises.Select(static view => view.Staff));

        foreach (var person in staff)
        {
            game.Open<StaffUpgradeView>(options: new StaffUpgradeOptions { Person = person });
            game.Play(1);
            var window = game.Host.Scene.First<StaffUpgradeView>()!;
            var use = person == helpful ? "/min"
                : person.Skill.Specialization == UpgradeTypes.GoldMineUpgradesCost ? "Counts when you buy"
                : person.Skill.Specialization == UpgradeTypes.GoldMine_Refinery_QuickSales ? "Extra coins"
                : $"Held back by: {income.FindBottleneck(Line.Gold).Look.Title}";
            Assert.Contains(window.SceneObject.Texts(), text => text.EndsWith(use, StringComparison.Ordinal));
            game.Close(WindowLayers.Popup);
            game.Play(1);
        }
    }

    /// <summary>All of them have the cards, and the tokens would do for any one, but not for all.</summary>
    [Fact]
    public void DoorTellsHowManyThePlayerCanTrain()
    {
        var rare = game.Get<IStaffCollectionModel>().StaffList.FindAll(static person => person.Rarity == Rarity.Rare);
        rare.ForEach(static person => (person.Level, person.CardsCurrent) = (1, 50));
        var cost = game.Get<ManagersUpgradeService>().GetUpgradeCost(Rarity.Rare, 1);
        var door = game.Host.Scene.All<StaffCollectionButtonView>().Single().SceneObject;

        for (var left = 3; left > 0; left--)
        {
            Player.PrestigeCurrency = left * cost;
            Assert.Contains($"{left}", door.Texts());
        }
    }

    [Fact]
    public void TrainingIsGreyUntilThereAreTokensForIt()
    {
        (bruno.Level, bruno.CardsCurrent) = (1, 5);
        Player.PrestigeCurrency = 0;
        game.Tap("Managers");
        game.Tap("Level 1");
        var button = game.Host.Scene.First<StaffUpgradeView>()!.UpgradeButton;
        Assert.True(button is { IsAffordable: false, IsUsable: true });
        Player.PrestigeCurrency = 100;
        Assert.True(button.IsAffordable);
    }

    [Fact]
    public void WhoeverSitsAboutFindsWorkByHimself()
    {
        var miners = game.Get<IStaffCollectionModel>().StaffList.FindAll(
            person => person.Skill.Occupation == UpgradeGroups.GoldMine);
        Assert.Equal(5, miners.Count);
        miners.ForEach(person => person.LevelUpStaff());
        game.Get<IStaffSettingsModel>().IsAutoAssign = false;
        game.Tap("Managers");
        game.Tap("Auto-assign");
        game.Tap("Turn on");
        Assert.Equal(3, miners.Count(person => person.Assign));
        game.Tap("Auto-assign");
        game.Tap("Turn off");
        Assert.Equal(3, miners.Count(person => person.Assign));
        Assert.False(game.Get<IStaffSettingsModel>().IsAutoAssign);
    }
}
