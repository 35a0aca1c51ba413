using System.Numerics;
using Engine.Picture;
using Engine.Scene;
using Player;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Site;
using Shaftwell.Vehicles;

namespace GameTests.Site;

/// <summary>Every line with all its vehicles, as large as they get, all at once.</summary>
public sealed class LinesAtWorkTests : IDisposable
{
    private readonly GameRun game = new(hasSite: true, bought: OwnedMines.All);

    public LinesAtWorkTests()
    {
        game.Start();

        foreach (var fleet in Fleet.All)
        {
            game.Unit(fleet.Amount).Level = Fleet.SizedVehicles;

            foreach (var type in fleet.Sizes)
            {
                game.Unit(type).Level = game.Unit(type).States.Count - 1;
            }
        }

        foreach (var line in Line.All)
        {
            foreach (var unit in (UpgradeTypes[])
                [line.Mine.Capacity, line.Refinery.Speed, line.Refinery.Capacity])
            {
                SevenTimes(game.Unit(unit));
            }
        }

        game.Play(60, 0.02);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void NothingDrivesThroughAnything()
    {
        // What has an opening or leaning legs is no box.
        List<Solid> standing = [.. Below(game.Host.Scene.First<ProdLineLockerView>()!.SceneObject)
            .Where(building => building is not (LandingDeck or MinePortal))
            .Select(building => new Solid(building, building))];
        var touches = new SortedDictionary<string, int>();

        for (var i = 0; i < 960; i++)
        {
            game.Play(0.1, 0.05);

            // A tipped bed leans over its hopper.
            List<Solid> vehicles = [.. game.Host.Scene.All<VehicleView>()
                .Where(vehicle => vehicle.Model is not MineCart)
                .SelectMany(static vehicle => vehicle.Model!.GetAllBelow<LoadBed>().Where(static bed => MathF.Abs(bed.Roll) < 1).Append((vehicle.Model as Chassis)?.Body ?? vehicle.Model!)
                    .Select(part => new Solid(vehicle.SceneObject, part)))];

            foreach (var (index, vehicle) in vehicles.Index())
            {
                foreach (var other in vehicles.Skip(index + 1).Concat(standing).Where(vehicle.Touches))
                {
                    var key = $"{vehicle} + {other} at {vehicle.Place.X:0},{vehicle.Place.Z:0}";
                    touches[key] = touches.GetValueOrDefault(key) + 1;
                }
            }
        }

        Assert.True(touches.Count == 0, string.Join('\n', touches.Select(touch => $"{touch.Key}: {touch.Value / 10.0} s")));
    }

    [Fact]
    public void NobodyStandsForEverAndEveryStoreEmpties()
    {
        var vehicles = game.Host.Scene.All<VehicleView>().Select(vehicle => new Driver(vehicle)).ToList();
        var refineries = game.Host.Scene.All<RefineryStats>().ToList();
        var mines = game.Host.Scene.All<OreMine>().Where(static mine => mine is not MiniMineStats).ToList();
        var least = new double[refineries.Count + mines.Count];
        Array.Fill(least, double.MaxValue);

        for (var second = 0; second < 600; second++)
        {
            game.Play(1, 0.05);
            vehicles.ForEach(static vehicle => vehicle.Look());

            for (var i = 0; i < least.Length; i++)
            {
                least[i] = Math.Min(least[i], i < refineries.Count
                    ? refineries[i].RefinedResources
                    : mines[i - refineries.Count].Ore / mines[i - refineries.Count].OreCapacity);
            }
        }

        // The bulldozer brings a heap of diamond ore now and then, and five dumpers queue for it.
        Assert.All(vehicles, static vehicle => Assert.True(vehicle.LongestStand < 90, vehicle.ToString()));
        Assert.All(least, static stock => Assert.InRange(stock, 0, 0.1));
        Assert.Empty(game.Errors);
    }

    /// <summary>As much or as fast as seven of the first level.</summary>
    private static void SevenTimes(UnitModel unit) =>
        unit.Level = unit.States.Index().Skip(1).First(state => state.Item.Ability > 6.5 * unit.States[1].Ability).Index;

    private static IEnumerable<Structure> Below(SceneObject root) =>
        root.Children.SelectMany(static child => child is Structure found ? [found] : Below(child));

    private sealed class Driver(VehicleView vehicle)
    {
        private int stand;

        public int LongestStand { get; private set; }

        public void Look()
        {
            stand = vehicle.IsDriving ? 0 : stand + 1;
            LongestStand = Math.Max(LongestStand, stand);
        }

        public override string ToString() =>
            $"{vehicle.SceneObject.Name} at {vehicle.Position:0} stood {LongestStand} s";
    }

    /// <summary>An upright box around a model.</summary>
    private sealed class Solid
    {
        /// <summary>Corners of a box are emptier than its middle.</summary>
        private const float Fullness = 0.92f;

        private readonly SceneObject thing;
        private readonly Matrix4x4 place;
        private readonly Vector3 half;

        public Solid(SceneObject thing, SceneObject model)
        {
            var mesh = model.Get<Model>()!.Mesh!;
            place = model.WorldMatrix;
            this.thing = thing;
            half = (mesh.High - mesh.Low) / 2 * Fullness;
            Place = Vector3.Transform((mesh.High + mesh.Low) / 2, place);
        }

        public Vector3 Place { get; }

        private Vector3 Side => Vector3.Normalize(new Vector3(place.M11, 0, place.M13));

        private Vector3 Ahead => Vector3.Normalize(new Vector3(place.M31, 0, place.M33));

        public bool Touches(Solid other) =>
            thing != other.thing
            && Vector3.DistanceSquared(Place, other.Place) < 400
            && !IsApart(other, Vector3.UnitY)
            && !IsApart(other, Side)
            && !IsApart(other, Ahead)
            && !IsApart(other, other.Side)
            && !IsApart(other, other.Ahead);

        public override string ToString() => thing.Name;

        private bool IsApart(Solid other, Vector3 axis) =>
            MathF.Abs(Vector3.Dot(other.Place - Place, axis)) > Reach(axis) + other.Reach(axis);

        private float Reach(Vector3 axis) =>
            Along(axis, half * Vector3.UnitX) + Along(axis, half * Vector3.UnitY) + Along(axis, half * Vector3.UnitZ);

        private float Along(Vector3 axis, Vector3 edge) =>
            MathF.Abs(Vector3.Dot(Vector3.TransformNormal(edge, place), axis));
    }
}
