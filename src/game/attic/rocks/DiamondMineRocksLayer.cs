using System.Text.Json.Serialization;
using Engine.Contacts;
using Shaftwell.Core;
using Shaftwell.Scene;

namespace Shaftwell.Attic;

/// <summary>Rocks that lie all over a layer of a pit, and stay gone when they were taken.</summary>
public sealed class DiamondMineRocksLayer : Saveable
{
    /// <summary>They are sunk into the ground a little.</summary>
    private const float RocksOffsetY = -0.25f;

    private readonly SceneObject spawnRoot = new("SpawnedObjects");
    private SaveData saveData = new();
    private bool isStrewn;

    public required Collider Surface { get; init; }

    public required RockTemplates Templates { get; init; }

    public IReadOnlyList<SceneObject> Rocks => spawnRoot.Children;

    /// <summary>Layers are told apart by their place among their neighbours.</summary>
    protected override string SaveFilePrefix => $"{IndexOf(SceneObject.Parent)}i{IndexOf(SceneObject)}";

    /// <param name="useSavingsIfHave">Whether the rocks lie where the player left them; otherwise all are there.</param>
    public void RespawnRocks(bool useSavingsIfHave)
    {
        DestroyAllRocks();
        InstantiateRocks(useSavingsIfHave && HaveSavings
            ? saveData.RocksPositions.Select(static point => point.Place)
            : DiamondInsideShapePositioner.PointsInside(Surface, Templates.SizeOfAverageRock)
                .Select(static point => point + new Vector3(0, RocksOffsetY, 0)));
    }

    public void DestroyAllRocks()
    {
        foreach (var rock in Rocks.ToList())
        {
            rock.Destroy();
        }
    }

    protected override void Wake()
    {
        base.Wake();
        SceneObject.Add(spawnRoot);
    }

    protected override void OnLoadSavings() => Load(ref saveData);

    protected override void OnSave()
    {
        if (isStrewn)
        {
            saveData.PackRocksForSaving(Rocks);
            Save(saveData);
        }
    }

    private static int IndexOf(SceneObject? item) => item?.Parent?.Children.ToList().IndexOf(item) ?? 0;

    private void InstantiateRocks(IEnumerable<Vector3> places)
    {
        foreach (var place in places)
        {
            var rock = Templates.Random();
            spawnRoot.Add(rock);
            rock.WorldPosition = place;
        }

        isStrewn = true;
        Journal.Info($"Instantiated rocks count: {Rocks.Count}");
    }

    public sealed class SaveData
    {
        [JsonPropertyName("rocksPositions")]
        public List<DiamondMineRockChunksField.Point> RocksPositions { get; set; } = [];

        internal void PackRocksForSaving(IEnumerable<SceneObject> rocks) => RocksPositions =
        [
            .. rocks.Where(static rock => rock.Active)
                .Select(static rock => DiamondMineRockChunksField.Point.At(rock.WorldPosition)),
        ];
    }
}
