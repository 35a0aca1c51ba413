using System.Text.Json.Serialization;
using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Tools;

namespace Shaftwell.Scene;

/// <summary>The chunks that the digger has left on the ground, the oldest first.</summary>
public sealed class DiamondMineRockChunksField : Saveable
{
    /// <summary>The upgrade that makes giants more frequent.</summary>
    public const UpgradeTypes UpgradeTypeOf2XChunkSize = UpgradeTypes.Diamond_Mine_GiantOreDumpsChance;

    private const double GrowingSeconds = 0.35;

    private readonly List<Chunk> chunks = [];
    private SaveData saveData = new();
    private bool isInitialized;

    public IReadOnlyList<Chunk> Chunks => chunks;

    /// <summary>How many of a hundred chunks are giants.</summary>
    public double ProbabilityOf2XSizeChunk { get; set; } = 20;

    public Event ChunkAdded { get; } = new();

    /// <summary>Lays out the chunks that waited when the player left.</summary>
    public void Initialize()
    {
        isInitialized = true;

        foreach (var (position, is2XSize) in saveData.ChunksPositions.Zip(saveData.Is2XSize))
        {
            var place = position.Place;

            // The bulldozer would never come back from a place beyond the pit.
            if (Vector3.Distance(place, SiteMap.Ground(Quarry.Diamond.Middle)) < Quarry.Diamond.Radius)
            {
                SpawnChunk(place, is2XSize);
            }
        }
    }

    public void SpawnChunk(Vector3 toPosition) => SpawnChunk(toPosition, Probability.Percent(ProbabilityOf2XSizeChunk));

    public void SpawnChunk(Vector3 toPosition, bool is2XSize)
    {
        var chunk = new RockHeap(Palette.Diamond, is2XSize);
        SceneObject.Add(chunk);
        chunk.WorldPosition = toPosition;
        chunk.AnimateScale(1).From(new Vector3(0.2f)).Over(GrowingSeconds).With(Ease.OutBack);
        chunks.Add(new Chunk(chunk, is2XSize));
        ChunkAdded.Raise();
    }

    /// <summary>Takes the oldest chunk away.</summary>
    /// <returns>Whether it was a giant.</returns>
    public bool DestroyChunkAtIndexZero()
    {
        var oldest = chunks[0];
        oldest.SceneObject.Destroy();
        chunks.RemoveAt(0);
        return oldest.Is2XSize;
    }

    public void Restart()
    {
        chunks.ForEach(static chunk => chunk.SceneObject.Destroy());
        chunks.Clear();
    }

    protected override void OnLoadSavings() => Load(ref saveData);

    protected override void OnSave()
    {
        // Until the game has started the record is all that is known.
        if (!isInitialized)
        {
            return;
        }

        saveData.ChunksPositions = [.. chunks.Select(static chunk => Point.At(chunk.SceneObject.WorldPosition))];
        saveData.Is2XSize = [.. chunks.Select(static chunk => chunk.Is2XSize)];
        Save(saveData);
    }

    public sealed record Chunk(SceneObject SceneObject, bool Is2XSize);

    public sealed class SaveData
    {
        [JsonPropertyName("chunksPositions")]
        public List<Point> ChunksPositions { get; set; } = [];

        [JsonPropertyName("is2xSize")]
        public List<bool> Is2XSize { get; set; } = [];
    }

    /// <summary>A place, as the record holds it.</summary>
    public readonly record struct Point(
        [property: JsonPropertyName("x")] float X,
        [property: JsonPropertyName("y")] float Y,
        [property: JsonPropertyName("z")] float Z)
    {
        /// <summary>When the first records were written the land lay elsewhere. They still count from there.</summary>
        private static readonly Vector3 Origin = new(23.5f, 0, -28.5f);

        internal Vector3 Place => Origin + new Vector3(X, Y, Z);

        internal static Point At(Vector3 place)
        {
            place -= Origin;
            return new Point(place.X, place.Y, place.Z);
        }
    }
}
