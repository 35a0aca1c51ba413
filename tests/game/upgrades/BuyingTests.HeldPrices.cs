using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using static Shaftwell.Production.UpgradeGroups;

namespace GameTests.Upgrades;

/// <summary>His finger stays on a price.</summary>
public sealed partial class BuyingTests
{
    /// <summary>It begins so calmly that he can stop where he wants, on any machine, and nothing is sold when he lets go.</summary>
    [Theory]
    [InlineData(1 / 60.0, 0.3, 1, 1)]
    [InlineData(1 / 60.0, 1, 3, 3)]
    [InlineData(1 / 20.0, 1, 3, 3)]
    [InlineData(1 / 7.0, 1, 3, 3)]
    [InlineData(1 / 60.0, 2.5, 14, 18)]
    [InlineData(1 / 20.0, 2.5, 14, 18)]
    [InlineData(1 / 7.0, 2.5, 10, 14)]
    public void HeldPriceThatBringsCoinsSellsEverFaster(double frame, double seconds, int fewest, int most)
    {
        BuyOutGoldLine();
        Assert.InRange(HoldBetterPrices(seconds, frame), fewest, most);
    }

    /// <summary>His coins would bring ten times as much in the mine.</summary>
    [Fact]
    public void HeldPriceThatIsAPoorDealSellsOneLevel()
    {
        Assert.Equal(1, HoldBetterPrices(2));
        Assert.True(game.Host.Scene.All().OfType<UpgradeRow>().First().Button.BringsCoins);
    }

    /// <summary>After a night there are a thousand levels that cost him next to nothing, whether they bring coins or not.</summary>
    [Fact]
    public void RichPlayerBuysARowOutWithOnePress()
    {
        Player.Coins = 1e12;
        Open(GoldMine);
        var slot = Slots.First(IsStore);
        game.Hold(ButtonOf(slot), 2);
        Assert.Equal(RowState.Complete, RowOf(slot).State);
    }

    /// <summary>
    /// Where a price has nothing more to give, the way to the best one lies in its place. Whoever taps on there too fast buys nothing
    /// that he can't have seen.
    /// </summary>
    [Theory]
    [InlineData(0.5, 0.02, 6)]
    [InlineData(0.5, 0.15, 6)]
    [InlineData(0.1, 0.02, 3)]
    public void EachTapOnWhatShinesBringsMoreOrLeadsThere(double pause, double frame, int fewest)
    {
        Open(GoldMine);
        Player.Coins = 5000;
        game.Play(0.1);
        var (clock, turned, income, sold, row) = (game.Host.Clock, 0.0, Earned(), 0, BestRow);
        var buildings = new HashSet<UpgradeGroups>();
        Tiers.OnGroupUpdate.Add(() => turned = clock.Time);
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(unit =>
        {
            sold++;
            buildings.Add(unit.Group);
            Assert.True(clock.Time - turned >= 0.25, $"{unit.Type} was there for {clock.Time - turned} s");
        });

        for (var tap = 0; tap < 12; tap++)
        {
            var before = sold;
            var rows = game.Host.Scene.All().OfType<UpgradeRow>().ToList();
            row = rows.Find(static row => row.IsAdvised) ?? rows.Find(static row => row.LeadsOn) ?? row;
            game.Host.Input.TouchDown(0, game.Host.Canvas.ToScreen(Area.Of(row.LeadsOn ? row.Better : row.Button).Centre));
            game.Play(0.06, frame);
            game.Host.Input.TouchUp(0);
            game.Play(pause, frame);
            Assert.True(sold == before || Earned() >= income + 1);
            income = Earned();
        }

        Assert.True(sold >= fewest && buildings.Count > 1, $"{sold} in {buildings.Count}");
        Assert.Empty(game.Errors);

        double Earned() => game.Get<SoftCurrencyIncomeModel>() is var model ? model.IncomePerMinute + model.ExtraPerMinute : 0;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PriceIsBackWhenHeBuysSomethingElseOrWaits(bool waits)
    {
        Open(GoldMine);
        var (row, other) = (BestRow, RowOf(Slots.First(static slot => !RowOf(slot).Button.IsHelpful)));
        KeepEnoughFor(Slots.First(slot => RowOf(slot) == row).Model!);

        while (!row.LeadsOn)
        {
            game.Tap(row.Button);
            game.Play(0.4);
        }

        Assert.False(row.Button.IsActive);

        if (waits)
        {
            game.Play(4.2);
        }
        else
        {
            game.Tap(other.Button);
            game.Play(0.1);
        }

        Assert.True(row.Button.IsActive && !row.Better.IsActive);

        // He knows that it brings nothing, and wants it all the same.
        game.Tap(row.Button);
        game.Play(0.1);
        Assert.False((row.LeadsOn && row.State != RowState.Complete) || other.LeadsOn);
    }

    /// <summary>
    /// He has chosen what he holds. What brought coins stops with them, and what brings nothing after a level: he can't hold his coins
    /// away, and reads what they are better for.
    /// </summary>
    [Theory]
    [InlineData(0.02, true)]
    [InlineData(0.15, true)]
    [InlineData(0.02, false)]
    public void HeldPriceBuysItsOwnRowAndNothingElse(double frame, bool isForCoins)
    {
        Player.Coins = 1500;
        Open(GoldMine);
        var row = isForCoins ? BestRow : RowOf(Slots.First(IsStore));
        var (unit, others) = (row.Offer!, 0);
        var before = unit.Level;
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(sold => others += sold == unit ? 0 : 1);
        game.Hold(row.Button, 2, frame);
        Assert.Equal((0, GoldMine), (others, Tiers.CurrentUpgradeGroup));
        Assert.True(isForCoins ? unit.Level > before && !row.Button.BringsCoins : unit.Level == before + 1);
        Assert.Contains(TextsBelow(row), static text => text.StartsWith("Better deal: "));
        Assert.Empty(game.Errors);
    }

    /// <summary>The best price may lie elsewhere than the way there. After a pause he means what is here.</summary>
    [Fact]
    public void WhoTapsOnWhereHeWasLedFromBuysNothingInVain()
    {
        Player.Coins = 5000;
        Open(GoldMine);
        var row = BestRow;

        while (!row.LeadsOn)
        {
            game.Tap(row.Button);
            game.Play(0.4);
        }

        var place = game.Host.Canvas.ToScreen(Area.Of(row.Better).Centre);
        TapThere();

        // What helps most has changed since then.
        game.Get<EnvironmentModel>().GetUnitModel(UpgradeTypes.GoldRefineryGoldBar)!.Level++;
        game.Play(0.1);
        var sold = 0;
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(_ => sold++);
        TapThere();
        TapThere();
        Assert.Equal(0, sold);
        game.Play(1);
        TapThere();
        Assert.Equal(1, sold);

        void TapThere()
        {
            game.Host.Input.TouchDown(0, place);
            game.Play(0.05, 0.05);
            game.Host.Input.TouchUp(0);
            game.Play(0.5);
        }
    }

    /// <summary>The exchange has just reached its second tier. Tells how many levels that sells.</summary>
    private int HoldBetterPrices(double seconds, double frame = 1 / 60.0)
    {
        var unit = game.Get<EnvironmentModel>().GetUnitModel(UpgradeTypes.ExchangeCoinsTrading)!;
        var before = unit.Level = unit.AmountInTiers(1);
        Tiers.TierLevels[UpgradeGroups.Exchange] = 2;
        KeepEnoughFor(unit);
        Open(UpgradeGroups.Exchange);
        game.Hold(ButtonOf(Slots.First(slot => slot.Model == unit)), seconds, frame);
        Assert.Empty(game.Errors);
        return unit.Level - before;
    }

    private UpgradeRow BestRow => game.Host.Scene.All().OfType<UpgradeRow>().Single(static row => row.IsAdvised);

    /// <summary>A larger mine brings no coins.</summary>
    private static bool IsStore(UiTierUpgradeSlot slot) => slot.Model!.Type == UpgradeTypes.GoldMineLargeMine;

    /// <summary>Nothing at the top of the screen costs coins.</summary>
    private void ForgetMissions()
    {
        foreach (var mission in game.Get<PrestigeService>().Missions)
        {
            mission.Validate(mission.Target, append: false);
        }
    }

    /// <summary>Lets the player have some dozen times a price, whatever he buys: not so much that he would not feel it.</summary>
    private void KeepEnoughFor(UnitModel unit)
    {
        Refill();
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(_ => Refill());

        void Refill() => Player.Coins = 50 * unit.UpgradeCost;
    }
}
