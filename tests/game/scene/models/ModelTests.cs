using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using EngineTests;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace GameTests.Scene;

public sealed class ModelTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly Host host;

    public ModelTests() => host = test.Host;

    public static TheoryData<string, int, Func<int, SceneObject>> Families => new()
    {
        { "dumper", 2200, level => new Dumper(Palette.Gold, level) },
        { "lorry", 2200, level => new Lorry(Palette.Gold, level) },
        { "tanker", 2200, level => new Tanker(Palette.Emerald, level) },
        { "drone", 1400, level => new Drone(Palette.Ruby, level) },
        { "refinery", 5500, tier => new Refinery(Palette.Ruby, Math.Min(tier + 1, Building.Tiers), Line.Ruby.Refinery) },
        { "pithead", 3000, tier => new Pithead(Palette.Gold, Math.Min(tier + 1, Building.Tiers)) },
        { "exchange", 6000, tier => new Exchange(Palette.Gold, Math.Min(tier + 1, Building.Tiers)) },
        { "site tower", 1500, tier => new SiteTower(Palette.Gold, Math.Min(tier + 1, Building.Tiers)) },
        { "warehouse", 4500, stage => new Warehouse(Palette.Ruby, stage) },
    };

    public void Dispose() => test.Dispose();

    [Theory]
    [MemberData(nameof(Families))]
    public void EachLevelIsSoundAndCheap(string name, int mostTriangles, Func<int, SceneObject> create)
    {
        for (var level = 0; level < 5; level++)
        {
            var meshes = create(level).GetAllBelow<Model>().Select(model => model.Mesh!).ToList();
            Assert.InRange(meshes.Sum(mesh => mesh.Indices.Length / 3), 100, mostTriangles);

            foreach (var vertex in meshes.SelectMany(mesh => mesh.Vertices))
            {
                Assert.True(MathF.Abs(vertex.Normal.Length() - 1) < 0.01f, $"{name} {level}: a normal is {vertex.Normal}");
                Assert.True(vertex.Position.Length() < 20, $"{name} {level}: a corner is at {vertex.Position}");
            }
        }
    }

    [Fact]
    public void EqualModelsShareTheirMeshes()
    {
        Assert.Equal(Meshes(new Dumper(Palette.Gold, 2)), Meshes(new Dumper(Palette.Gold, 2)));
        Assert.NotEqual(Meshes(new Dumper(Palette.Gold, 2)), Meshes(new Dumper(Palette.Diamond, 2)));

        static IEnumerable<Mesh?> Meshes(SceneObject model) => model.GetAllBelow<Model>().Select(part => part.Mesh);
    }

    [Fact]
    public void AtChristmasVehiclesWearTheirHatsOnTopOfRoofsThatTheyGetLater()
    {
        Assert.InRange(HeightOf(Festive.Dress(new Lorry(Palette.Gold, 0))) - HeightOf(new Lorry(Palette.Gold, 0)), 0.4f, 2);

        float HeightOf(Lorry lorry)
        {
            host.Scene.Add(lorry);
            new Outfit(lorry.GetAllBelow<Extra>()).Show(tiers: 0, (UpgradeTypes.ExchangeLorriesMoveSpeed, 1));
            return lorry.GetAllBelow<Extra>().Where(static extra => extra.Active).Max(static extra => extra.Get<Model>()!.Mesh!.High.Y);
        }
    }

    /// <summary>Each purchase brings a vehicle another roof, so hours of them would leave thousands behind.</summary>
    [Fact]
    public void WhatNobodyWearsAnyMoreAtChristmasIsForgotten()
    {
        var worn = WearOnce();
        GC.Collect();
        Assert.False(worn.TryGetTarget(out _), "What nobody shows any more is still in memory.");
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference<Mesh> WearOnce()
    {
        var roof = new MeshBuilder();
        roof.Box(2, 1, 2, Paint.Red);
        roof.Mark("head");
        return new WeakReference<Mesh>(Festive.Dress(new Part("Roof", roof.Build())).Get<Model>()!.Mesh!);
    }

    [Fact]
    public void WheelsTurnAsFarAsTheVehicleDrives()
    {
        var lorry = new Lorry(Palette.Gold, 0);
        host.Scene.Add(lorry);
        var axle = lorry.Find("Axle")!;
        var radius = axle.Position.Y;

        lorry.Position += new Vector3(0, 0, radius * MathF.PI / 2);
        host.Step(0.02);
        Assert.Equal(-1, axle.Forward.Y, 0.01f);

        // The jump to the start of its road turns nothing.
        lorry.Position = new Vector3(30, 0, -50);
        host.Step(0.02);
        Assert.Equal(-1, axle.Forward.Y, 0.01f);
    }

    [Theory]
    [InlineData(1.5f, 13, 2.5f, 0.7f)]
    [InlineData(1.23f, 9, 1.7f, 2.1f)]
    [InlineData(1, 6, 0, 2.8f)]
    public void BucketDigsFartherOutWithTheShoulder(float size, float widest, float shoulder, float depth)
    {
        var excavator = new Excavator(Palette.Gold)
        {
            Size = size,
            Depth = depth,
            ArmLength = 4,
            WidestHole = widest,
        };
        excavator.House.Yaw = 70;
        excavator.Shoulder.Position = new Vector3(0, 0, shoulder);
        host.Scene.Add(excavator);
        host.Step(0.02);

        var bucket = excavator.GetAllBelow<Model>().Single(model => model.SceneObject.Name == "Bucket").SceneObject;
        var way = bucket.WorldPosition - excavator.Bucket.WorldPosition;
        Assert.InRange(new Vector2(way.X, way.Z).Length(), 0, size * 1.6f);
        Assert.InRange(bucket.WorldPosition.Y + depth, size * 0.9f, size * 1.6f);
    }

    [Fact]
    public void LoaderGrabsAtThePileAndEmptiesItsBucketOverTheVehicle()
    {
        var loader = new Loader(Palette.Gold) { Vehicle = new Vector3(7, 0, -2) };
        var bucket = loader.Rocks.Parent!;
        var places = new List<Vector3>();
        loader.Player.On(Loader.Grabbed).Add(() => places.Add(bucket.WorldPosition));
        loader.Player.On(Loader.Emptied).Add(() => places.Add(bucket.WorldPosition));
        host.Scene.Add(loader);
        loader.Player.Trigger(Loader.LoadRocksAnimatorValue);
        test.Play(Loader.LoadSeconds);
        Assert.Equal(2, places.Count);
        Assert.True(places[0] is { Z: > 3, Y: < 1 }, $"grabs at {places[0]}");
        Assert.True(Vector3.Distance(places[1], loader.Vehicle with { Y = 3 }) < 1.5f, $"empties at {places[1]}");
    }
}
