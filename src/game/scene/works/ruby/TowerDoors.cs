namespace Shaftwell.Scene;

/// <summary>Two doors that swing open and shut together.</summary>
internal sealed class TowerDoors(SceneObject left, SceneObject right) : Component, IUpdate
{
    private const float Seconds = 0.5f;
    private const float Angle = 115;

    private float target;

    /// <summary>How far they are open, from 0 to 1.</summary>
    public float Weight { get; private set; }

    public void Open() => target = 1;

    public void Close() => target = 0;

    public void Update()
    {
        if (Weight == target)
        {
            return;
        }

        Weight = Smooth.Towards(Weight, target, Host.Current.Clock.Delta / Seconds);
        var swing = Angle * Smooth.Between(Weight, 0, 1);
        left.Yaw = -swing;
        right.Yaw = swing;
    }
}
