using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Picture;
using Player;
using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace GameTests.Scene;

public sealed class MineTierTests
{
    /// <summary>From the middle of a road to the outside of the wheels of the widest vehicle.</summary>
    private const float HalfVehicle = 2;

    [Fact]
    public void EachTierOfAMineBuildsAnotherWallAndLargerMachinesUntilTheNextRankAndNobodyDrivesThroughIt()
    {
        using var game = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 1e12 });
        game.Play(8);
        var walls = game.Host.Scene.All<MineWall>();
        List<UpgradeGroups> buildings = [.. SiteLine.All.Select(static site => site.Mine.Group), UpgradeGroups.GoldRefinery];
        Assert.Equal(buildings.Count, walls.Count());
        Assert.All(walls, static wall => Assert.Empty(wall.Children));
        var machines = game.Host.Scene.All<TierPart>().ToList();
        var firstLooks = LooksOf(machines);
        var looks = new HashSet<Mesh>(firstLooks);
        Assert.NotEmpty(machines);

        for (var tier = 2; tier <= Building.Tiers; tier++)
        {
            var before = walls.SelectMany(static wall => wall.Children).ToHashSet();
            buildings.ForEach(game.Get<TiersModel>().UpgradeTierLevel);
            game.Play(6);
            Assert.All(walls, wall =>
            {
                Assert.NotEmpty(wall.Children);
                Assert.All(wall.Children, piece => Assert.True(piece.Scale.Y == 1 && !before.Contains(piece)));
            });
            Assert.All(LooksOf(machines).Distinct(), look => Assert.True(looks.Add(look)));
        }

        foreach (var spot in walls.SelectMany(static wall => wall.Children).Where(static piece => piece.Position.Y < 1))
        {
            var onMap = SiteMap.FromAbove(spot.WorldPosition);
            Assert.DoesNotContain(
                HaulRoads.All,
                road => road.Roadway != Roadway.Air && road.DistanceTo(onMap) < HalfVehicle);
        }

        game.BeginNextRank();
        game.Play(2);
        Assert.All(walls, static wall => Assert.Empty(wall.Children));
        Assert.Equal(firstLooks, LooksOf(machines));
    }

    /// <summary>It is what he takes for the new tier, and no hut beside the pit.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void MachineOfTheNextTierComesFromNearBeforeThePlayersEyesAndBearsItsName(int width, int height)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 1e12 });
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(3);
        var excavator = game.Host.Scene.All<Excavator>().Single();
        var parts = excavator.GetAllBelow<TierPart>();
        var (before, size) = (LooksOf(parts), CameraPilot.I!.Zoom.Size);
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
        Viewpoint view;

        do
        {
            view = CameraPilot.I.Here;
            game.Play(0.1);
        }
        while (LooksOf(parts).SequenceEqual(before));

        Assert.Equal(view, CameraPilot.I.Here);
        Assert.True(CameraPilot.I.Zoom.Size < size, $"It is seen from {CameraPilot.I.Zoom.Size}, and the mine from {size}");
        Assert.True(game.Get<IMiningWindowService>().FreeSite.Covers(game.Host.Canvas.FromWorld(excavator.WorldPosition, Camera.Main!)));
        var name = (WorldPin)game.Host.Scene.All<HUDNewsView>().Single().SceneObject;
        Assert.InRange(Vector3.Distance(name.Spot, excavator.WorldPosition), 0, 10);
    }

    /// <summary>It is higher than all before it, and at some mines stands behind all else that is sold there.</summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void RoofOfTheLastTierIsSeenBesideTheWindow(int width, int height)
    {
        using var game = GameRun.OfRichPlayer();
        game.Host.Screen.Resize(width, height);
        game.Play(8);
        List<UpgradeGroups> mines = [.. SiteLine.All.Select(static site => site.Mine.Group)];
        Enumerable.Repeat(mines, Building.Tiers - 1).SelectMany(static all => all).ToList().ForEach(game.Get<TiersModel>().UpgradeTierLevel);
        game.Play(4);

        foreach (var mine in mines)
        {
            game.OpenBuilding(mine).Play(2);
            var roof = game.Host.Scene.All<UpgradedBuilding>().Single(house => house.Group == mine).Top;
            Assert.True(FreeCanvas.BesideWindow.Covers(game.Host.Canvas.FromWorld(roof, Camera.Main!)), $"{mine}");
            game.Close(WindowLayers.Window);
        }
    }

    /// <summary>Otherwise one sees a heap of parts, and not one machine.</summary>
    [Fact]
    public void WhatIsBoughtForAMachineHasTheColourOfItsTier()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 1e12 });
        game.Play(8);
        var digging = game.Unit(Line.Gold.Mine.Speed);

        while (!digging.IsMax)
        {
            digging.Buy(spendMoney: false);
        }

        var parts = game.Host.Scene.All<Excavator>().Single().GetAllBelow<Extra>().Where(static part => !part.IsPrize).ToList();

        foreach (var ink in new[] { Palette.Gold.Bright, Palette.Gold.Warm, Palette.Gold.Cool, Palette.Gold.Noble })
        {
            Assert.All(parts, part => Assert.Contains(part.Get<Model>()!.Mesh!.Vertices, corner => IsLike(corner.Colour, ink.Colour)));
            game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
            game.Play(6);
        }

        // No two faces are painted quite alike.
        static bool IsLike(Colour one, Colour other) =>
            Vector3.Distance(new(one.Red, one.Green, one.Blue), new(other.Red, other.Green, other.Blue)) < 0.05f;
    }

    private static List<Mesh> LooksOf(List<TierPart> machines) => machines.ConvertAll(static part => part.Get<Model>()!.Mesh!);
}
