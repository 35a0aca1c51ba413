using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>Lets what holds a store answer with a thump when more room is bought for it.</summary>
/// <param name="palette">Gives its dust the colour of the land.</param>
/// <param name="capacity">The unit that says how much it holds.</param>
internal sealed class StoreGrowth(Palette palette, UpgradeTypes capacity) : GrowingThing(palette, capacity)
{
    /// <summary>As the player looks from the side, what stands there is also beyond them.</summary>
    private static readonly Vector3 OverWalls = new(0, 6, -2);

    /// <summary>Gets how often it has been made larger, where it shows that itself.</summary>
    public Action<int>? Extended { get; init; }

    /// <summary>Shows how much it can hold now.</summary>
    public Action? Demonstrated { get; init; }

    public override Vector3 Top => SceneObject.WorldPosition + OverWalls;

    public override void Rejoice(Feast feast)
    {
        base.Rejoice(feast);
        Sounds.Bucket.Play(SceneObject);
    }

    protected override void Grow()
    {
        base.Grow();
        Extended?.Invoke(Levels);
    }
}
