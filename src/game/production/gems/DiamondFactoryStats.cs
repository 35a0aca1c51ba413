using Wicker.Tools;

namespace Shaftwell.Production;

/// <summary>The diamond refinery: rocks fall onto rollers, which break them until diamonds are left.</summary>
public sealed class DiamondFactoryStats() : GemRefinery(Line.Diamond)
{
    private const double OrePerDiamond = DiamondLineModel.OrePerDiamond;

    private static readonly double RefineProcessDurationSec = Line.Diamond.Refinery.BatchSeconds;

    public Event DiamondsAddedAction => GemsAdded;

    /// <summary>One of the three values below is another.</summary>
    public Event AnimationChanged { get; } = new();

    /// <summary>The rollers turn.</summary>
    public bool RollerAnimationIsOn { get; private set; }

    /// <summary>Rocks fall onto them.</summary>
    public bool IsAnimationEnabled { get; private set; }

    /// <summary>The seconds between two rocks: the larger the batch, the fewer.</summary>
    public double SpawnDelay { get; private set; } = 1.1;

    public override double RawResourcesNeededForOneRefinedResource => OrePerDiamond;

    /// <summary>The ore of a batch when nothing is left to upgrade.</summary>
    private double MaxPossibleAmountToRefine =>
        OrePerDiamond * EnvironmentModel.GetUnitModel(Line.Refinery.Speed)!.MaxAbility / 60 * RefineProcessDurationSec;

    public override double RequestRefinedResources(double amount)
    {
        Animate(RollerAnimationIsOn, rocks: Ore > 0, SpawnDelay);
        return base.RequestRefinedResources(amount);
    }

    public override void Restart()
    {
        base.Restart();
        Animate(rollers: false, rocks: false, SpawnDelay);
    }

    // Its speed counts diamonds, not ore.
    protected override GemBatch DescribeBatch() => new()
    {
        Ore = OrePerDiamond * RefineProcessDurationSec,
        Taken = new(From: 0, Count: 10, Every: 1),
        Credited = new(From: 15, Count: 10, Every: 1),
        Cues =
        [
            (0, ore => Animate(rollers: true, rocks: true, 1.5 - (1.4 * ore / MaxPossibleAmountToRefine))),
            (10, _ => Animate(rollers: true, rocks: false, SpawnDelay)),
            (20, _ => Animate(rollers: false, rocks: false, SpawnDelay)),
        ],
    };

    protected override int RollYield() =>
        Probability.Percent(EnvironmentModel.GetAbility(UpgradeTypes.Diamond_ChanceToReceiveDoubleDiamondsAmount)) ? 2 : 1;

    private void Animate(bool rollers, bool rocks, double delay)
    {
        if ((rollers, rocks, delay) != (RollerAnimationIsOn, IsAnimationEnabled, SpawnDelay))
        {
            (RollerAnimationIsOn, IsAnimationEnabled, SpawnDelay) = (rollers, rocks, delay);
            AnimationChanged.Raise();
        }
    }
}
