using Balance.Play;
using Shaftwell.Production;

namespace GameTests.Production;

public sealed class WorkingLineTests
{
    [Theory]
    [InlineData(BuildingsGroups.DiamondGroup)]
    [InlineData(BuildingsGroups.RubyGroup)]
    [InlineData(BuildingsGroups.EmeraldGroup)]
    public void RefineryOfGemsKeepsUp(BuildingsGroups group)
    {
        var day = WorkingLine.Watch(Line.Of(group)!, vehicles: 3, static _ => 10, minutes: 10);
        Assert.InRange(day.Refinery.Ore / day.Refinery.OreCapacity, 0, 0.9);
    }

    /// <summary>Prices promise parts of this figure, so it has to be true whatever holds up the line.</summary>
    [Theory]
    [InlineData(BuildingsGroups.GoldGroup, 2)]
    [InlineData(BuildingsGroups.GoldGroup, 5)]
    [InlineData(BuildingsGroups.DiamondGroup, 2)]
    [InlineData(BuildingsGroups.DiamondGroup, 5)]
    [InlineData(BuildingsGroups.RubyGroup, 5)]
    [InlineData(BuildingsGroups.EmeraldGroup, 3)]
    public void LineEarnsWhatItShowsWhateverWasBought(BuildingsGroups group, int vehicles)
    {
        var dice = new Random(vehicles);
        var day = WorkingLine.Watch(Line.Of(group)!, vehicles, _ => dice.Next(1, 16), minutes: 10);
        Assert.InRange(day.Earned / day.Shown, 0.7, 1.3);
    }
}
