/*
 * Plays each gem line with three vehicles at level 10 for ten minutes; earnings must stay within
 * 30% of those shown, and the refinery's ore within 90% of its capacity.
 */
using Balance.Play;
using Shaftwell.Production;

namespace GameTests.Production;

public sealed class GemLineTests
{
    [Theory]
    [InlineData(BuildingsGroups.DiamondGroup)]
    [InlineData(BuildingsGroups.RubyGroup)]
    [InlineData(BuildingsGroups.EmeraldGroup)]
    public void LineEarnsWhatItShowsAndItsRefineryKeepsUp(BuildingsGroups group)
    {
        var day = WorkingLine.Watch(Line.Of(group)!, vehicles: 3, level: 10, minutes: 10);
        Assert.InRange(day.Earned / day.Shown, 0.7, 1.3);
        Assert.InRange(day.Refinery.Ore / day.Refinery.OreCapacity, 0, 0.9);
    }
}
