namespace Shaftwell.Scene;

/// <summary>A ridge of rock that is scratched off layer by layer, the uppermost first.</summary>
internal sealed class ErosionManager : SceneObject
{
    private const int LayerCount = 4;

    private const float Flat = 0.02f;

    private readonly ErosionDemo[] layers =
        [.. Enumerable.Range(0, LayerCount).Select(static i => new ErosionDemo(LayerCount - 1 - i, backwards: i % 2 == 1))];

    private int current;

    public ErosionManager()
        : base("Ridge") => Array.ForEach(layers, Add);

    /// <summary>Whether nothing is left of it.</summary>
    public bool IsGone => current == LayerCount;

    /// <summary>The middle of the layer that is dug now.</summary>
    public float CuttingHeight => (LayerCount - current - 0.5f) * ErosionDemo.Height;

    /// <param name="share">How much of the present layer is gone.</param>
    public void Dig(float share) => layers[current].Fill = 1 - share;

    public void SetNextLayer()
    {
        Dig(1);
        current++;
    }

    /// <summary>Lets all layers be there again, flat at first.</summary>
    public void ResetProgress()
    {
        current = 0;
        Scale = Scale with { Y = Flat };
        Array.ForEach(layers, static layer => layer.Fill = 1);
    }

    /// <summary>Comes closer to its full height.</summary>
    public void Rise(float share) => Scale = Scale with { Y = Math.Min(Scale.Y + share, 1) };
}
