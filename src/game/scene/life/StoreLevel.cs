namespace Shaftwell.Scene;

/// <summary>Shows how full a store is. Goods leave and arrive in one moment, but a heap or a liquid never jumps.</summary>
/// <param name="show">Gets what is to be seen, from 0 to 1.</param>
internal sealed class StoreLevel(Action<float> show) : Component, IUpdate
{
    private const float ChangePerSecond = 0.5f;

    private float? shown;

    /// <summary>From 0 to 1.</summary>
    public float Fill
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    }

    public void Update()
    {
        if (shown == Fill)
        {
            return;
        }

        var step = ChangePerSecond * Host.Current.Clock.Delta;
        shown = shown is { } before ? Smooth.Towards(before, Fill, step) : Fill;
        show(shown.Value);
    }
}
