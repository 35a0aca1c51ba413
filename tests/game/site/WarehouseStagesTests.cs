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
        var houses = game.Host.Scene.All<WarehouseVisualUpgrade>().ToList();
        Assert.Equal(Line.All.Select(line => line.Warehouse.Group), houses.Select(house => house.Group));

        // The last step is that of a new rank, which takes all vehicles but the first ones.
        foreach (var (oreVehicles, lorries, stage) in ((int, int, int)[])[(2, 1, 0), (3, 1, 1), (2, 4, 2), (5, 5, 4), (1, 1, 0)])
        {
            foreach (var line in Line.All)
            {
                game.Unit(line.OreVehicles.Amount).Level = oreVehicles;
                game.Unit(line.Lorries.Amount).Level = lorries;
            }

            game.Play(6);
            Assert.All(houses, house => Assert.Same(MeshOf(house.AssetPack.AssetReferences[stage].Create()), MeshOf(house.Model!)));
        }

        Assert.Empty(game.Errors);
    }

    [Fact]
    public void NewHouseRisesFloorByFloor()
    {
        using var game = new GameRun(hasSite: true);
        game.Play(9);
        var house = game.Host.Scene.All<WarehouseVisualUpgrade>().Single(static house => house.Group == GoldMineWarehouse);
        var heights = new List<float>();
        game.Unit(Line.Gold.Lorries.Amount).Level = 3;

        for (var i = 0; i < 60; i++)
        {
            game.Play(0.1);

            if (house.Model is Shell shell && MeshOf(shell)!.High.Y is var height && !heights.Contains(height))
            {
                heights.Add(height);
            }
        }

        Assert.Equal(2, heights.Count);
        Assert.Same(MeshOf(house.AssetPack.AssetReferences[1].Create()), MeshOf(house.Model!));
        Assert.True(heights[0] < heights[1] && heights[1] < MeshOf(house.Model!)!.High.Y);
    }

    private static Mesh? MeshOf(SceneObject house) => house.Get<Model>()!.Mesh;
}
