using Shaftwell.Attic;
using Shaftwell.Production;
using static Shaftwell.Production.UpgradeGroups;

namespace GameTests.Attic;

public sealed class TierGroupTests
{
    [Fact]
    public void EachTierKnowsHowFarItsUnitsHaveCome()
    {
        using var run = new GameRun();
        run.Start();
        var groups = run.Get<TierGroups>();
        var mine = groups.GetTier(GoldMine);
        var units = run.Get<EnvironmentModel>().SelectUnitModelsByGroup(GoldMine);
        Assert.Contains(mine, groups.GetTiers());
        Assert.Equal([1, 2, 3, 4], mine.Models.Select(static tier => tier.Level));

        units.ForEach(static unit => unit.Level = unit.AmountInTiers(1) + 1);
        var (first, second, third) = (mine.Models.First(), mine.Models.ElementAt(1), mine.Models.ElementAt(2));
        Assert.Equal((1, 0, 0), (first.Progress, second.Progress, third.Progress));
        Assert.All(first.Models, static unit => Assert.Equal(ItemState.COMPLETED, unit.State));
        Assert.All(second.Models, static unit => Assert.Equal(ItemState.UNLOCKED, unit.State));
        Assert.All(third.Models, static unit => Assert.Equal(ItemState.LOCKED, unit.State));
    }
}
