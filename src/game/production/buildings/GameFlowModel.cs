using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>The buildings that are bought once.</summary>
public sealed class GameFlowModel : Model
{
    private readonly OrderedDictionary<UpgradeGroups, BuildingModel> buildings = [];

    public void AddBuilding(BuildingModel building)
    {
        buildings[building.Group] = building;
        building.Update.Add(Update.Raise);
    }

    public BuildingModel? GetBuilding(UpgradeGroups group) => buildings.GetValueOrDefault(group);

    public IReadOnlyList<BuildingModel> GetBuildings() => [.. buildings.Values];

    /// <summary>The buildings that the player has bought.</summary>
    public Dictionary<UpgradeGroups, bool> GetBought() =>
        buildings.Values.Where(static building => building.Bought).ToDictionary(building => building.Group, _ => true);

    public void RestoreBought(Dictionary<UpgradeGroups, bool> bought)
    {
        foreach (var (group, isBought) in bought)
        {
            if (GetBuilding(group) is { } building)
            {
                building.Bought = isBought;
                building.Update.Raise("upgrade");
            }
        }
    }
}
