using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Lets a machine, on the same object, belong to the tier of its building: with each one it gets larger pieces, in other colours. The player
/// looks at it all the time, so its change is the crown of a new tier.
/// </summary>
/// <param name="building">Where that tier is bought.</param>
public sealed class TierMachine(UpgradeGroups building) : StartedView
{
    private const double ShineSeconds = 1.4;

    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public PrestigeSwitchedSignal PrestigeSwitchedSignal { get; set; } = null!;

    public UpgradeGroups Building => building;

    /// <summary>Of the ring that shines around it, in units of its object.</summary>
    public float Radius { get; init; } = 9;

    /// <summary>Leaps for joy; of several machines that are alike, one does so for all.</summary>
    public IImproved? Joy => SceneObject.Get<MachinesJoy>();

    /// <summary>What the player sees of it, from corner to corner.</summary>
    public IEnumerable<Vector3> Corners
    {
        get
        {
            var (place, half) = (SceneObject.WorldPosition, new Vector3(Reach, 0, Reach));
            return [place - half, place + half];
        }
    }

    /// <summary>Before it, but within its ring: there is room for its name.</summary>
    public Vector3 Foot => SceneObject.WorldPosition + new Vector3(0, 0, Reach * 2 / 3);

    private float Reach => Radius * SceneObject.Scale.X;

    /// <summary>Changes before the player's eyes.</summary>
    public void Change()
    {
        Wear();

        // Several rings side by side would cross each other.
        if (Joy != null)
        {
            RingOfLight.Shine(SceneObject, Radius, ShineSeconds);
        }
    }

    protected override void InitHandler()
    {
        Wear();
        Follow(PrestigeSwitchedSignal, Wear);
    }

    private void Wear()
    {
        var tier = Math.Max(1, TiersModel.GetTierLevel(building));
        SceneObject.GetAllBelow<TierPart>().ForEach(part => part.Tier = tier);
        SceneObject.GetAllBelow<Extra>().ForEach(static extra => extra.Repaint());
    }
}
