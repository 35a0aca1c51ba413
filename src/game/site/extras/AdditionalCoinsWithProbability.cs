using Shaftwell.Production;
using Wicker.Tools;

namespace Shaftwell.Site;

/// <summary>Now and then a refinery sells what is left over when it has made something.</summary>
/// <param name="refinery">Its upgrade decides for how much of what the goods are worth.</param>
/// <param name="produced">Tells how many goods were made.</param>
public class AdditionalCoinsWithProbability(RefineryStats refinery, Event<double> produced) : ExtraCoins(refinery.Line.Refinery.Leftovers)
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

    protected override void Wake() => Follow(produced, goods =>
    {
        if (Ability > 0 && Probability.Percent(Building.LeftoversChance))
        {
            Pay(Ability / 100 * goods * EnvironmentModel.GetAbility(refinery.Line.Rate));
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
