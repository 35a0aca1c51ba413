using Shaftwell.Production;
using Wicker.Tools;

namespace Shaftwell.Site;

/// <summary>Now and then a refinery sells what is left over when it has made something.</summary>
/// <param name="refinery">Its upgrade decides for how much.</param>
/// <param name="produced">Tells that something was made.</param>
public class AdditionalCoinsWithProbability(RefineryStats refinery, Event produced) : ExtraCoins(refinery.Line.Refinery.Leftovers)
{
    public static AdditionalCoinsWithProbability Of(RefineryStats refinery) => refinery switch
    {
        FactoryStats gold => new AdditionalCoinsWithProbabilityWhenGoldBarProduced(gold),
        DiamondFactoryStats diamond => new AdditionalCoinsWithProbabilityWhenDiamondProduced(diamond),
        RubyFactoryStats ruby => new AdditionalCoinsWithProbabilityWhenRubyProduced(ruby),
        EmeraldFactoryStats emerald => new AdditionalCoinsWithProbabilityWhenEmeraldProduced(emerald),
        GemRefinery gems => new AdditionalCoinsWithProbability(gems, gems.GemsAdded),
        _ => throw new ArgumentException("Nobody sells its leftovers.", nameof(refinery)),
    };

    protected override void Wake() => Follow(produced, () =>
    {
        if (Ability > 0 && Probability.Percent(Building.LeftoversChance))
        {
            Pay(Ability);
        }
    });
}

public sealed class AdditionalCoinsWithProbabilityWhenGoldBarProduced(FactoryStats refinery)
    : AdditionalCoinsWithProbability(refinery, refinery.GoldBarsAddedAction);

public sealed class AdditionalCoinsWithProbabilityWhenDiamondProduced(DiamondFactoryStats refinery)
    : AdditionalCoinsWithProbability(refinery, refinery.DiamondsAddedAction);

public sealed class AdditionalCoinsWithProbabilityWhenRubyProduced(RubyFactoryStats refinery)
    : AdditionalCoinsWithProbability(refinery, refinery.RubiesAddedAction);

public sealed class AdditionalCoinsWithProbabilityWhenEmeraldProduced(EmeraldFactoryStats refinery)
    : AdditionalCoinsWithProbability(refinery, refinery.EmeraldsAddedAction);
