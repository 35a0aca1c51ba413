using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Tells a model all the time how full its store is.</summary>
/// <param name="show">Gets it from 0 to 1.</param>
internal sealed class StoreGauge(OreStore store, Action<float> show) : Component, IUpdate
{
    public void Update() => show(store.Fill);
}
