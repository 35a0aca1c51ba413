using Engine.Events;
using Shaftwell.Production;
using Wicker.Tools;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Site;

/// <summary>Now and then a refinery sells what is left over when it has made something.</summary>
/// <param name="unit">The upgrade that decides for how much.</param>
/// <param name="produced">Tells that something was made.</param>
public abstract class AdditionalCoinsWithProbability(UpgradeTypes unit, Event produced) : ExtraCoins(unit)
{
    private const double Percent = 5;

    public static AdditionalCoinsWithProbability Of(Refinery refinery) => refinery switch
    {
        FactoryStats gold => new AdditionalCoinsWithProbabilityWhenGoldBarProduced(gold),
        DiamondFactoryStats diamond => new AdditionalCoinsWithProbabilityWhenDiamondProduced(diamond),
        RubyFactoryStats ruby => new AdditionalCoinsWithProbabilityWhenRubyProduced(ruby),
        EmeraldFactoryStats emerald => new AdditionalCoinsWithProbabilityWhenEmeraldProduced(emerald),
        _ => throw new ArgumentException("Nobody sells its leftovers.", nameof(refinery)),
    };

    protected override void Wake() => Follow(produced, () =>
    {
        if (Ability > 0 && Probability.Percent(Percent))
        {
            Pay(Ability);
        }
    });
}

public sealed class AdditionalCoinsWithProbabilityWhenGoldBarProduced(FactoryStats refinery)
    : AdditionalCoinsWithProbability(GoldMine_Refinery_QuickSales, refinery.GoldBarsAddedAction);

public sealed class AdditionalCoinsWithProbabilityWhenDiamondProduced(DiamondFactoryStats refinery)
    : AdditionalCoinsWithProbability(Diamond_AdditionalCoinsAfterProducingDiamonds, refinery.DiamondsAddedAction);

public sealed class AdditionalCoinsWithProbabilityWhenRubyProduced(RubyFactoryStats refinery)
    : AdditionalCoinsWithProbability(chance_get_soft_currency_when_refine_ruby, refinery.RubiesAddedAction);

public sealed class AdditionalCoinsWithProbabilityWhenEmeraldProduced(EmeraldFactoryStats refinery)
    : AdditionalCoinsWithProbability(emerald_quick_sales, refinery.EmeraldsAddedAction);
