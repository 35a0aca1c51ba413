using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Finds on the site whatever has become better, and writes over it.</summary>
public sealed class ImprovedThings(IMiningWindowService windows, IHUDService signs)
{
    /// <summary>
    /// All that is closest to a unit answers for it. First comes what the player sees beside the window, and of that the
    /// one next to the building that he improves.
    /// </summary>
    public List<IImproved> Find(UnitModel unit)
    {
        var seller = Host.Current.Scene.ListOf<UpgradedBuilding>().Running().FirstOrDefault(house => house.Group == unit.Group);
        var place = seller?.SceneObject.WorldPosition ?? default;
        List<IImproved> things =
        [
            .. Host.Current.Scene.ListOf<IImproved>().Running()
                .Where(thing => thing.IsImprovedBy(unit))
                .OrderBy(static thing => thing.Closeness)
                .ThenByDescending(IsInSight)
                .ThenBy(thing => Vector3.DistanceSquared(thing.Top, place)),
        ];
        return things.FindAll(thing => thing.Closeness == things[0].Closeness);
    }

    /// <summary>Writes what a thing can do more. The words stay over all that is seen of it, wherever it drives.</summary>
    public HUDElementViewBase? TellGain(IImproved thing, string gain)
    {
        var sign = signs.GetElement("upgrade_gain", thing.Top);
        sign?.SetText(gain);
        sign?.SceneObject.Add(new RidesAlong { Thing = thing, CoversNothing = true });
        return sign;
    }

    private bool IsInSight(IImproved thing) =>
        !windows.IsWindowOpened(typeof(TierWindowView)) || windows.SeenSite.Shows(thing.Top);
}
