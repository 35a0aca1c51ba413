using Engine.Picture;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Two towers that rise beside the exchange with each level of its prices, one after the other. Each tier builds them anew, floor by floor, while their
/// walls turn from white into silver and gold. Where it sells more levels than there is room for floors, the gallery of each does the same.
/// </summary>
public sealed class PriceTowers : StartedView
{
    private const UpgradeTypes Prices = UpgradeTypes.ExchangeCoinsTrading;
    private const int Count = 2;

    /// <summary>More would dwarf the house.</summary>
    private const int MostFloors = 8;

    /// <summary>A floor can be without a gallery, and have a white, a silver or a golden one.</summary>
    private const int LooksOfFloor = 4;

    /// <summary>They are lower than those of other towers.</summary>
    private const float FloorHeight = 0.7f * Works.FloorHeight;

    private readonly int tier;

    /// <summary>So many levels were there for each tower before this tier, and so many come with it.</summary>
    private (int Before, int Levels) plan = (0, MostFloors * LooksOfFloor);

    /// <param name="exchange">Gets them.</param>
    /// <param name="tier">From 1.</param>
    internal PriceTowers(Exchange exchange, int tier)
    {
        this.tier = tier;
        var distance = tier == Building.Tiers ? 6 : 5.2f;
        exchange.EquipFor(Prices, Make(1, -distance), Make(2, distance));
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

    /// <param name="tower">Its foot.</param>
    /// <param name="wall">What it is made of.</param>
    /// <param name="looks">How many looks its floors have had, all together.</param>
    private static void Draw(MeshBuilder tower, Ink wall, int looks)
    {
        const float width = 3, galleryHeight = 0.28f;
        var floors = (looks + LooksOfFloor - 1) / LooksOfFloor;
        tower.Stretch(1, FloorHeight / Works.FloorHeight, 1).Floors(floors, width, wall);

        for (var floor = 1; floor <= floors; floor++)
        {
            var look = looks - ((floor - 1) * LooksOfFloor) - 1;

            if (look > 0)
            {
                tower.At(0, (floor * FloorHeight) - galleryHeight, 0)
                    .Box(width + 0.7f, galleryHeight, width + 0.7f, Paint.White.Enriched(look), 0.1f);
            }
        }

        Pinnacles.Crown(tower.At(0, (floors * FloorHeight) + 0.3f, 0, scale: 0.85f));
    }

    private Extra Make(int order, float x) =>
        new(order, Build, new Vector3(x, Houses.PlinthHeight, -1.5f), isStanding: true) { Room = Vector3.Zero };

    private Mesh Build(int turn)
    {
        var levels = plan.Levels;
        var step = Math.Clamp(turn - plan.Before, 1, levels);
        var looks = Math.Min(levels, MostFloors) * LooksOfFloor;
        return SharedMesh.Of(Draw, Paint.White.Enriched(1 + (step * 2 / levels)), ((step * looks) + levels - 1) / levels);
    }
}
