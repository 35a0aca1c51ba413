using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>What the player has made of his site in the rank that ends: all he has bought for it, and how many vehicles drove there.</summary>
internal sealed class SiteDeeds : PicturedAmounts
{
    public SiteDeeds(EnvironmentModel site)
        : base(Letters.Bright with { Size = 72 }, 110)
    {
        Spacing = 18;
        Across = Placing.Middle;
        Add(Icons.ArrowUp, site.GetRegister(UnitModelVariations.Upgradable).Values.Sum(static unit => unit.Level - unit.InitialLevel));
        Add(new Element { Width = 40 });
        Add(Icons.Dumper, Fleet.All.Sum(fleet => site.GetLevel(fleet.Amount)));
    }

    private void Add(Sprite picture, int amount) => Add(picture, Localization.Times(amount));
}
