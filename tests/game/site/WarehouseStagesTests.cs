using Engine.Picture;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;
using static Shaftwell.Production.UpgradeGroups;

namespace GameTests.Site;

/// <summary>One sees from afar how many vehicles a warehouse has.</summary>
public sealed class WarehouseStagesTests
{
    [Fact]
    public void EveryWarehouseGrowsWithBothKindsOfItsVehicles()
    {
        using var game = new GameRun(hasSite: true, bought: [DiamondMine, RubyMine, EmeraldMine]);
        game.Play(9);
        var units = game.Get<EnvironmentModel>();
        var houses = game.Host.Scene.All<WarehouseVisualUpgrade>().ToList();
        Assert.Equal(Line.All.Select(line => line.Warehouse.Group), houses.Select(house => house.Group));

        // The last step is that of a new rank, which takes all vehicles but the first ones.
        foreach (var (oreVehicles, lorries, stage) in ((int, int, int)[])[(2, 1, 0), (3, 1, 1), (2, 4, 2), (5, 5, 4), (1, 1, 0)])
        {
            foreach (var line in Line.All)
            {
                units.GetUnitModel(line.OreVehicles.Amount)!.Level = oreVehicles;
                units.GetUnitModel(line.Lorries.Amount)!.Level = lorries;
            }

            game.Play(3);
            Assert.All(houses, house => Assert.Same(MeshOf(house.AssetPack.AssetReferences[stage].Create()), MeshOf(house.Model!)));
        }

        Assert.Empty(game.Errors);
    }

    private static Mesh? MeshOf(SceneObject house) => house.Get<Model>()!.Mesh;
}
