using Contexts.Injection;
using Engine.Assets;
using Engine.Canvas;
using Engine.Input;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace GameTests.Attic;

/// <summary>What developers have tried out, and may try again.</summary>
public sealed class SandboxTests : IDisposable
{
    private readonly GameRun game = new(player: new() { Level = 6, Soft = 5e7, Hard = 300 });

    public SandboxTests() => game.Play(8);

    public void Dispose() => game.Dispose();

    [Fact]
    public void ShiftAndQBuyALevel()
    {
        var mode = game.Get<Injector>().Make<DeveloperMode>();
        var provider = game.Host.Scene.First<DeveloperModeProvider>()!;
        provider.Type = UpgradeTypes.GoldRefineryDumperAmount;
        var unit = game.Unit(provider.Type);
        var (level, cost) = (unit.Level, unit.UpgradeCost);
        Type('q');
        Type('Q');
        Assert.Equal((level + 1, 5e7 - cost), (unit.Level, game.Player.Coins));
        mode.Deconstruct();
        Type('Q');
        Assert.Equal(level + 1, unit.Level);
    }

    [Fact]
    public void KeysRunTheSaleAndItsStateIsShown()
    {
        game.Get<Injector>().Inject(new BoosterSandboxService());
        var sale = game.Get<UpgradesSaleRvBonusService>();
        Type('1');
        Type('2');
        Assert.Equal(sale.MaximumUpgradesAmount - 1, sale.AvailableUpgrades);
        var layer = game.Host.Scene.Find("Sandbox")!;
        Assert.Contains($"AvailableUpgrades: {sale.AvailableUpgrades}\n", layer.Texts().First());
        game.Tap("H\ni\nd\ne");
        Assert.Single(layer.Texts());
        game.Tap("H\ni\nd\ne");
        Assert.Equal(2, layer.Texts().Count());
    }

    [Fact]
    public void HouseGrowsBelowItsRoof()
    {
        var roof = new SceneObject().At(0, 2, 0);
        var house = new SceneObject
        {
            new DynamicFloors { Floor = Thing(static mesh => mesh.Box(3, 1.5f, 3, 0xFFFFFF)), Roof = roof },
        };
        game.Host.Scene.Add(house);
        Type('v');
        Type('v');
        Assert.Equal([0, 1.5f, 3], house.Children.Select(static floor => floor.Position.Y));
        Assert.Equal(5, roof.Position.Y);
    }

    [Fact]
    public void BucketIsFilledBeforeItMovesOn()
    {
        var bucket = new FoundryGoldBucket { GoldBrick = new SceneObject() };
        var row = new SceneObject { new SceneObject { bucket, bucket.GoldBrick } };
        var foundry = new GoldFoundry { BasketsRoot = row, MiddleBucket = bucket };
        game.Host.Scene.Add(row);
        game.Host.Scene.Add(new SceneObject { foundry });
        game.Play(1);
        Assert.Equal((GoldFoundry.State.Moving, false), (foundry.StateCurrent, bucket.GoldBrick.Active));
        Assert.InRange(row.Position.Z, 1, 1.5f);
        Type('g');
        Assert.Equal(10, foundry.GoldAmountToCast);
        game.Play(1.5);
        Assert.Equal((GoldFoundry.State.CastGold, 10, 0), (foundry.StateCurrent, bucket.GoldAmountInBucket, row.Position.Z));
        Assert.InRange(bucket.GoldBrick.Scale.Y, 0.2f, 0.8f);
        game.Play(3.5);
        Assert.False(bucket.GoldBrick.Active);
    }

    [Fact]
    public void CrowdHasAsManyAsItMay()
    {
        var crowd = new GPUInstancing { InstanceMesh = SharedMesh.Of(static mesh => mesh.Lump(1, 0xFFFFFF)), InstanceCount = 90_000 };
        game.Host.Scene.Add(new SceneObject { crowd });
        var copies = new SceneObject { new RegularInstancing { Template = Thing(static mesh => mesh.Lump(1, 0xFFFFFF)), Count = 50 } };
        game.Host.Scene.Add(copies);
        game.Host.Input.Press(Key.Left);
        game.Play(0.2);
        Assert.Equal(1, crowd.InstanceCount);
        Assert.Single(crowd.SceneObject.Get<Model>()!.Material!.Buffers["positionBuffer"]);
        Assert.Equal(50, copies.Children.Single().Children.Count);
        Assert.All(copies.Children.Single().Children, static copy => Assert.InRange(copy.Position.Length(), 0, 5));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void EachLetterOfALanguageIsWrittenDownOnce()
    {
        game.Host.Scene.Add(new SceneObject { new SymbolFetcher() });
        game.Host.Step(0.05);
        var folder = Path.Combine(game.Host.DataFolder, "Resources", "Fonts", "Alphabet");
        Assert.Equal(Language.All.Count, Directory.GetFiles(folder).Length);
        var german = File.ReadAllText(Path.Combine(folder, "German.txt"));
        Assert.StartsWith("QWERTYUIOPASDFGHJKLZXCVBNMqwertyuiopasdfghjklzxcvbnm`123", german);
        Assert.Equal(german.Length, german.Distinct().Count());
        Assert.All("ÄäÖöÜüß\\\"", letter => Assert.Contains(letter, german));
    }

    [Fact]
    public void DeveloperPutsALookOnAndOffWithoutBuyingIt()
    {
        var button = new Button();
        game.Host.Scene.Add(new CanvasLayer { button, new SkinPackShopItem() });
        game.Play(0.1);

        foreach (var expected in (SkinPackName[])[SkinPackName.Christmas, SkinPackName.Default, SkinPackName.Christmas])
        {
            button.Click();
            Assert.Equal(expected, game.Get<SkinPackModel>().CurrentSkinPack);
        }
    }

    [Fact]
    public void LogTellsHowLongTheChristmasLookIsCheaper()
    {
        using var evening = new GameRun(utcNow: static () => new DateTime(2026, 12, 22, 18, 30, 0, DateTimeKind.Utc));
        evening.Play(8);
        var button = new Button();
        evening.Host.Scene.Add(new CanvasLayer { button, new SkinPackOfferTest() });
        evening.Play(0.1);
        button.Click();
        Assert.Equal("16.05:30:00", Assert.Single(evening.Errors));
    }

    private static Template Thing(Action<MeshBuilder> draw) =>
        new("Thing", () => new SceneObject { new Model { Mesh = SharedMesh.Of(draw) } });

    private void Type(char letter)
    {
        game.Host.Input.Type(letter);
        game.Host.Step(0.05);
    }
}
