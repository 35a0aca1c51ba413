/*
 * Keeps one BuildingModel per upgrade group and raises its own update whenever one of them does.
 */
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>The buildings that are bought once.</summary>
public sealed class GameFlowModel : Model
{
    private readonly OrderedDictionary<UpgradeGroups, BuildingModel> buildings = [];

    public void AddBuilding(BuildingModel building)
    {
        buildings[building.Group] = building;
        building.Update.Add(Update.Raise);
    }

    /// <summary>
    /// Null when no building of the group was added.
    /// </summary>
    public BuildingModel? GetBuilding(UpgradeGroups group) => buildings.GetValueOrDefault(group);

    /// <summary>
    /// A new list each time, so later additions do not show in it.
    /// </summary>
    public IReadOnlyList<BuildingModel> GetBuildings() => [.. buildings.Values];
}
