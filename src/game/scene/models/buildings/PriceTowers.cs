using Engine.Picture;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Two towers that rise beside the exchange with each level of its prices, one after the other. Each tier builds them anew of another treasure,
/// floor by floor, and each floor gets a gallery before the next. Where a tier sells more levels than there is room for, the walls are richer in between.
/// </summary>
public sealed class PriceTowers : StartedView
{
    private const UpgradeTypes Prices = UpgradeTypes.ExchangeCoinsTrading;
    private const int Count = 2;

    /// <summary>In each tier: how many floors they get, and how large what stands on them is. They frame the house, and never dwarf it.</summary>
    private static readonly (int Floors, float Top)[] Looks = [(3, 0.75f), (4, 0.9f), (5, 0.95f), (5, 1)];

    private readonly int tier;

    /// <summary>So many levels were there for each tower before this tier, and so many come with it.</summary>
    private (int Before, int Levels) plan;

    /// <param name="exchange">Gets them.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    internal PriceTowers(Exchange exchange, Palette palette, int tier)
    {
        this.tier = tier;
        var distance = tier == Building.Tiers ? 6 : 5.2f;
        exchange.EquipFor(Prices, Make(1, () => palette.OfRank.Cool, -distance), Make(2, () => palette.OfRank.Noble, distance));
    }

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>Lets them be complete with the last level of their tier.</summary>
    /// <param name="prices">What is sold.</param>
    public void Plan(UnitModel prices)
    {
        // The new house begins with a floor for what the player has already.
        var before = tier == 1 ? 0 : Math.Max(0, (LastOf(tier - 1) / Count) - 1);
        plan = (before, ((LastOf(tier) + Count - 1) / Count) - before);

        int LastOf(int sold) => prices.AmountInTiers(sold) - prices.InitialLevel;
    }

    protected override void InitHandler() => Plan(EnvironmentModel.GetUnitModel(Prices)!);

    private static void Draw(MeshBuilder tower, Ink wall, int pieces, float top)
    {
        const float width = 3, galleryHeight = 0.45f;
        var roof = tower.Floors((pieces + 1) / 2, width, wall);

        for (var gallery = 1; gallery <= pieces / 2; gallery++)
        {
            var edge = tower.At(0, (gallery * Works.FloorHeight) - galleryHeight, 0);
            edge.Box(width + 1, galleryHeight, width + 1, Paint.Gold, 0.1f);
        }

        Pinnacles.Crown(roof.At(0, 0, 0, scale: top));
    }

    private Extra Make(int order, Func<Ink> wall, float x) =>
        new(order, turn => Build(wall(), turn), new Vector3(x, Houses.PlinthHeight, -1.5f), isStanding: true) { Room = Vector3.Zero };

    private Mesh Build(Ink wall, int turn)
    {
        var (floors, top) = Looks[tier - 1];
        var most = floors * 2;
        var step = Math.Max(turn - plan.Before, 1);

        // No level brings two of them, or there would be none left for another.
        var levels = Math.Max(plan.Levels, most);
        var pieces = Math.Min(((step * most) + levels - 1) / levels, most);
        return SharedMesh.Of(Draw, wall.Enriched(tier - 1 + step - Math.Min(step, pieces)), pieces, top);
    }
}
