using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Upgrades;

/// <summary>Finds on the site whatever has become better, and writes over it.</summary>
public sealed class ImprovedThings(IMiningWindowService windows, IHUDService signs)
{
    /// <summary>
    /// All that is closest to a unit answers for it. First comes what the view shows already, then what drives, then what the player sees beside the
    /// window, and of that the one next to the building that he improves. Whatever lorries do at the exchange is shown there.
    /// </summary>
    public List<IImproved> Find(UnitModel unit)
    {
        var place = UpgradedBuilding.Find(unit.Group)?.SceneObject.WorldPosition ?? default;
        List<IImproved> things =
        [
            .. Host.Current.Scene.AllRunning<IImproved>()
                .Where(thing => thing.IsImprovedBy(unit))
                .OrderBy(static thing => thing.Closeness)
                .ThenByDescending(static thing => thing.SceneObject == CameraPilot.I?.Subject)
                .ThenByDescending(static thing => thing is VehiclesJoy { IsDriving: true })
                .ThenByDescending(IsInSight)
                .ThenBy(thing => Vector3.DistanceSquared(thing.Top, place)),
        ];
        var closest = things.FindAll(thing => thing.Closeness == things[0].Closeness);

        // Nobody wants to be carried off from there, unless it is to see how fast a lorry has become.
        if (unit.Group == UpgradeGroups.Exchange && unit.Type != UpgradeTypes.ExchangeLorriesMoveSpeed
            && closest is [VehiclesJoy, ..] && things.Find(static thing => thing is UpgradedBuilding) is { } house)
        {
            closest.Insert(0, house);
        }

        return closest;
    }

    /// <summary>Writes what a thing can do more. The words stay over all that is seen of it, and over a vehicle that it serves.</summary>
    /// <param name="thing">The thing.</param>
    /// <param name="gain">The words.</param>
    public HUDElementViewBase? TellGain(IImproved thing, string gain)
    {
        var head = CloseView.Measure(thing).HeadAt(thing.PlaceIn(0));
        var sign = signs.GetElement("purchase_gain", head);
        sign?.SetText(gain);
        sign?.SceneObject.Add(new RidesAlong { Thing = thing, FromTop = head - thing.Top });
        return sign;
    }

    private bool IsInSight(IImproved thing) => windows.TierWindow == null || windows.SeenSite.Shows(thing.Top);
}
