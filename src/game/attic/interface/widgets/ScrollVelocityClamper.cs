namespace Shaftwell.Attic;

/// <summary>Lets a list rest as soon as it only creeps.</summary>
public sealed class ScrollVelocityClamper : Component, IUpdate
{
    private const float Scale = 10_000;

    public float MinVelocity { get; init; } = 5;

    public void Update()
    {
        var list = (ScrollView)SceneObject;

        if (list.Velocity.LengthSquared() < MinVelocity * Scale)
        {
            list.Velocity = Vector2.Zero;
        }
    }
}
