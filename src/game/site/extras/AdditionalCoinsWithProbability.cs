using Engine.Events;
using Shaftwell.Production;
using Wicker.Tools;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Site;

/// <summary>Now and then a refinery sells what is left over when it has made something.</summary>
public sealed class AdditionalCoinsWithProbability : ExtraCoins
{
    private const double Percent = 5;

    private readonly Event produced;

    private AdditionalCoinsWithProbability(UpgradeTypes unit, Event produced)
        : base(unit) => this.produced = produced;

    public static AdditionalCoinsWithProbability Of(Refinery refinery) => refinery switch
    {
        FactoryStats gold => new(GoldMine_Refinery_QuickSales, gold.GoldBarsAddedAction),
        DiamondFactoryStats diamond => new(Diamond_AdditionalCoinsAfterProducingDiamonds, diamond.DiamondsAddedAction),
        RubyFactoryStats ruby => new(chance_get_soft_currency_when_refine_ruby, ruby.RubiesAddedAction),
        EmeraldFactoryStats emerald => new(emerald_quick_sales, emerald.EmeraldsAddedAction),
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
