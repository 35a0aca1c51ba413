using System.Numerics;
using Contexts.Injection;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Sound;

namespace Shaftwell.Scene;

/// <summary>Lets what holds a store, on the same object, answer with a thump each time that more room is bought for it, and be larger for good.</summary>
/// <param name="palette">Gives its dust the colour of the land.</param>
/// <param name="capacity">The unit that says how much it holds.</param>
internal sealed class StoreGrowth(Palette palette, UpgradeTypes capacity) : StartedView
{
    private readonly Flourish flourish = new(palette);
    private readonly Bounce bounce = new();
    private int? shown;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>By what share of its first size it can grow to each side.</summary>
    public Vector3 RoomToGrow { get; init; }

    /// <summary>Gets how often it has been made larger, where it shows that itself.</summary>
    public Action<int>? Extended { get; init; }

    protected override void Wake()
    {
        SceneObject.Add(flourish);
        SceneObject.Add(bounce);
    }

    protected override void InitHandler()
    {
        Refresh();
        Follow(EnvironmentModel.Update, _ => Refresh());
    }

    private void Refresh()
    {
        var extensions = EnvironmentModel.GetUnitModel(capacity)!.Bought;

        if (extensions == shown)
        {
            return;
        }

        if (extensions > shown)
        {
            bounce.Begin(Bounce.Joy);
            flourish.Burst();
            SoundManager.Instance?.PlaySound(Sounds.Bucket, SceneObject);
        }

        shown = extensions;
        bounce.Size = Vector3.One + (Stature.Share(extensions) * RoomToGrow);
        Extended?.Invoke(extensions);
    }
}
