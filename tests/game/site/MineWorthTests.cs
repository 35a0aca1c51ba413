using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Site;
using Shaftwell.Ui;
using static Shaftwell.Production.UpgradeGroups;

namespace GameTests.Site;

/// <summary>The window that sells a mine promises coins a minute. They have to come.</summary>
public sealed class MineWorthTests
{
    [Theory]
    [InlineData(MiniMine, 4)]
    [InlineData(DiamondMine, 5)]
    [InlineData(RubyMine, 8)]
    [InlineData(EmeraldMine, 11)]
    public void MineEarnsWhatItsWindowPromisesFromTheStart(UpgradeGroups group, int rank)
    {
        var without = EarnWithout(group, rank);
        using var run = Start(group, rank);
        var income = run.Get<SoftCurrencyIncomeModel>();
        var mine = run.Get<GameFlowModel>().GetBuilding(group)!;
        run.Get<OpenWindowSignal>().Dispatch(MineUnlockerPopupView.Request(mine));
        run.Play(1);
        var (figure, promised) = (income.IncomePerMinute, income.GainOf(mine));
        Assert.Contains(
            promised >= figure ? AbilityText.OfIncome(promised) : $"+{Math.Round(100 * promised / figure)}%",
            run.Host.Scene.All<Chip>().Select(static chip => chip.Text));

        run.Host.Scene.FirstRunning<MineUnlockerPopupView>()!.UnlockButton.Control.Click();
        run.Play(0.1);
        Assert.Equal(figure + promised, income.IncomePerMinute, 6);
        Assert.InRange((Earn(run) - without) / promised, 0.8, 1.3);
    }

    /// <summary>A few coins beside many tempt nobody.</summary>
    [Fact]
    public void MineThatBringsFewCoinsPromisesItsGoods()
    {
        using var run = Start(MiniMine, 4);
        var (income, units) = (run.Get<SoftCurrencyIncomeModel>(), run.Get<EnvironmentModel>());
        var mine = run.Get<GameFlowModel>().GetBuilding(MiniMine)!;

        foreach (var unit in new[] { GoldMine, Line.Gold.Warehouse.Group }.SelectMany(units.SelectUnitModelsByGroup))
        {
            unit.Level = unit.MaxLevel;
        }

        run.Play(1);
        Assert.InRange(income.GainOf(mine), 0, 0.01 * income.IncomePerMinute);
        run.Get<OpenWindowSignal>().Dispatch(MineUnlockerPopupView.Request(mine));
        run.Play(1);
        Assert.Contains(Line.Gold.Look.Title, run.Host.Scene.All<Chip>().Select(static chip => chip.Text));
    }

    /// <summary>
    /// Whoever improves only his digging before he buys the mini mine has a refinery that can't take its ore. The window names that, and keeps its word
    /// once it is done; whoever buys at once reads it again.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MineThatWouldBringNothingYetNamesWhatComesFirst(bool isHasty)
    {
        using var run = Start(MiniMine, 4);
        var (income, mine) = (run.Get<SoftCurrencyIncomeModel>(), run.Get<GameFlowModel>().GetBuilding(MiniMine)!);
        run.Unit(Line.Gold.Mine.Speed).Level++;
        run.Play(1);
        Assert.Equal(0, income.GainOf(mine));
        var promise = OpenWindow();
        var step = run.Host.Scene.All<FirstStepCard>().Single();
        Assert.Contains("Gold refinery first", step.GetAllBelow<Label>().Select(static label => label.Text));

        if (isHasty)
        {
            run.Host.Scene.FirstRunning<MineUnlockerPopupView>()!.UnlockButton.Control.Click();
            run.Play(1.2);
            var gain = AbilityText.OfIncome(income.GainOf(run.Unit(Line.Gold.Refinery.Speed)));
            Assert.Contains($"Gold refinery first\n{gain}", run.Host.Scene.All<PlaceName>().Single().GetAllBelow<Label>().Select(static label => label.Text));
            return;
        }

        step.Tapped.Raise();
        run.Unit(Line.Gold.Refinery.Speed).Level++;
        run.Play(1);
        Assert.Equal(promise, OpenWindow());
        Assert.Empty(run.Host.Scene.All<FirstStepCard>());

        string OpenWindow()
        {
            run.Get<OpenWindowSignal>().Dispatch(MineUnlockerPopupView.Request(mine));
            run.Play(1);
            return run.Host.Scene.All<Chip>().Select(static chip => chip.Text).Single(static text => text.StartsWith('+') && text.EndsWith('%'));
        }
    }

    /// <summary>The coins of a minute, on the average of the first ten.</summary>
    private static double Earn(GameRun run)
    {
        const int minutes = 10;
        var player = run.Player;
        var before = player.Coins;
        run.Play(60 * minutes);
        return (player.Coins - before) / minutes;
    }

    /// <summary>
    /// The same for a player who buys no mine at that moment. What the mini mine brings is little beside the load of one lorry, so only
    /// the very same minutes can be compared.
    /// </summary>
    private static double EarnWithout(UpgradeGroups group, int rank)
    {
        using var run = Start(group, rank);
        run.Play(1.1);
        return Earn(run);
    }

    /// <summary>A player who owns the mines before it, and all that it asks for.</summary>
    private static GameRun Start(UpgradeGroups group, int rank)
    {
        UpgradeGroups[] mines = [MiniMine, DiamondMine, RubyMine, EmeraldMine];
        var run = new GameRun(
            hasSite: true,
            bought: [.. mines.TakeWhile(mine => mine != group)],
            player: new() { Level = rank, Soft = 1e10 });
        run.Play(8);
        var (mine, units) = (Building.Of(group), run.Get<EnvironmentModel>());
        units.GetUnitModel(mine.LineBefore.OreVehicles.Amount)!.Level = mine.Offer!.Vehicles.Ore;
        units.GetUnitModel(mine.LineBefore.Lorries.Amount)!.Level = mine.Offer.Vehicles.Lorries;
        run.Play(1);
        return run;
    }
}
