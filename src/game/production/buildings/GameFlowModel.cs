using Shaftwell.Core;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>The buildings that are bought once, as a whole.</summary>
public sealed class GameFlowModel(Injector injector) : Model
{
    /// <summary>Keeps which buildings the player has bought.</summary>
    public const string BoughtFile = "building.data";

    private readonly OrderedDictionary<UpgradeGroups, BuildingModel> buildings = [];

    /// <summary>A building is there now: raised for each one that came with a purchase.</summary>
    public Event<UpgradeGroups> OnBuildingUnlocked { get; } = new();

    public void AddBuilding(BuildingModel building)
    {
        injector.Inject(building);
        buildings.Add(building.Group, building);
        building.Update.Add(Update.Raise);
    }

    public BuildingModel? GetBuilding(UpgradeGroups group) => buildings.GetValueOrDefault(group);

    /// <summary>What has to be bought for a building to be there.</summary>
    public BuildingModel? GetBuildingByGroups(UpgradeGroups group) =>
        Building.Of(group).BoughtWith is { } mine ? GetBuilding(mine.Group) : null;

    /// <summary>Whether the mine that a building comes with is the player's; what a new game has always is.</summary>
    public bool IsOwned(Building building) =>
        building.BoughtWith == null || GetBuildingByGroups(building.Group) is { Bought: true };

    public IReadOnlyList<BuildingModel> GetBuildings() => [.. buildings.Values];

    /// <summary>Counts the vehicles of the mines that are the player's: he has one of each kind from the start of a rank.</summary>
    public IEnumerable<UpgradeTypes> GetOwnVehicles() =>
        buildings.Values.Where(static mine => mine.Bought).SelectMany(static mine => mine.VehicleTypes);

    /// <summary>Those that he had bought when he left, before they are restored.</summary>
    public static Dictionary<UpgradeGroups, bool> PeekBought() =>
        SaveService.Peek<Dictionary<UpgradeGroups, bool>>(BoughtFile) ?? [];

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
                building.Update.Raise(BuildingModel.Purchase);
            }
        }
    }

    /// <summary>What the player has looked at since he can have it.</summary>
    public List<UpgradeGroups> GetKnown() =>
        [.. buildings.Values.Where(static building => building.IsKnown).Select(static building => building.Group)];

    public void RestoreKnown(List<UpgradeGroups> known)
    {
        foreach (var building in buildings.Values)
        {
            building.IsKnown = known.Contains(building.Group);
        }
    }

    /// <summary>Nothing tells what he has looked at: it is nothing new then that he could have had before.</summary>
    public void KnowAllOfRank()
    {
        foreach (var building in buildings.Values)
        {
            building.IsKnown = building.ValidLevel();
        }
    }
}
