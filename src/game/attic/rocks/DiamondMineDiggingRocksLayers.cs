using System.Text.Json.Serialization;
using Shaftwell.Core;

namespace Shaftwell.Attic;

/// <summary>The layers of a pit that are strewn with rocks, from the top down, and the one that is dug now.</summary>
public sealed class DiamondMineDiggingRocksLayers : Saveable
{
    private SaveData saveData = new();

    public required IReadOnlyList<DiamondMineRocksLayer> All { get; init; }

    public int CurrentLayerIndex
    {
        get => saveData.CurrentLayerIndex;
        set => saveData.CurrentLayerIndex = value;
    }

    public DiamondMineRocksLayer LayerCurrent => All[CurrentLayerIndex];

    /// <summary>Below the last layer there is none.</summary>
    public DiamondMineRocksLayer? LayerNext => All.ElementAtOrDefault(CurrentLayerIndex + 1);

    /// <summary>Goes a layer deeper, but no deeper than to the last one that is wanted.</summary>
    public void SafeIncrementLayerIndex(int maxIndex) => CurrentLayerIndex = Math.Min(CurrentLayerIndex + 1, maxIndex);

    protected override void OnLoadSavings()
    {
        Load(ref saveData);
        CurrentLayerIndex = Math.Clamp(CurrentLayerIndex, 0, All.Count - 1);
    }

    protected override void OnSave() => Save(saveData);

    public sealed class SaveData
    {
        [JsonPropertyName("currentLayerIndex")]
        public int CurrentLayerIndex { get; set; }
    }
}
