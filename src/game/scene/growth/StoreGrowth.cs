using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>Lets what holds a store, on the same object, answer with a thump when more room is bought for it, and be larger for good.</summary>
/// <param name="palette">Gives its dust the colour of the land.</param>
/// <param name="capacity">The unit that says how much it holds.</param>
internal sealed class StoreGrowth(Palette palette, UpgradeTypes capacity) : StartedView, IImproved
{
    /// <summary>As the player looks from the side, what stands there is also beyond them.</summary>
    private static readonly Vector3 OverWalls = new(0, 6, -2);

    private readonly Flourish flourish = new(palette);
    private readonly Bounce bounce = new();

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>By what share of its first size it can grow to each side.</summary>
    public Vector3 RoomToGrow { get; init; }

    /// <summary>Gets how often it has been made larger, where it shows that itself.</summary>
    public Action<int>? Extended { get; init; }

    /// <summary>Shows how much it can hold now.</summary>
    public Action? Demonstrated { get; init; }

    public Vector3 Top => SceneObject.WorldPosition + OverWalls;

    public bool IsImprovedBy(UnitModel unit) => unit.Type == capacity;

    public void Rejoice(Feast feast)
    {
        bounce.Begin(Bounce.Joy * feast.Force());
        flourish.Burst(feast);
        Sounds.Bucket.Play(SceneObject);
    }

    protected override void Wake()
    {
        SceneObject.Add(flourish);
        SceneObject.Add(bounce);
    }

    protected override void InitHandler()
    {
        SceneObject.Add(new BoughtOutfit(capacity));
        Grow();
        Follow(EnvironmentModel.Update, _ => Grow());
    }

    private void Grow()
    {
        var extensions = EnvironmentModel.GetUnitModel(capacity)!.Bought;
        bounce.Size = Vector3.One + (Stature.Share(extensions) * RoomToGrow);
        Extended?.Invoke(extensions);
    }
}
