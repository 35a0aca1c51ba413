using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>What the key of a unit in the balance document stands for: where it is sold, and how it is shown.</summary>
/// <param name="Key">Its name in the document and in save files.</param>
/// <param name="Type">What it changes.</param>
/// <param name="Icon">The picture beside it.</param>
public sealed record UnitKind(string Key, UpgradeTypes Type, string Icon)
{
    /// <summary>A unit whose icon is called like its type.</summary>
    public UnitKind(string key, UpgradeTypes type)
        : this(key, type, type.ToString())
    {
    }

    /// <summary>A unit whose key is called like its type.</summary>
    public UnitKind(UpgradeTypes type, string? icon = null)
        : this(type.ToString(), type, icon ?? type.ToString())
    {
    }

    public static IReadOnlyList<UnitKind> All => Register.All;

    /// <summary>The building that sells it.</summary>
    public UpgradeGroups Group { get; init; }

    /// <summary>The text key of its title; vehicles have none.</summary>
    public string Title { get; init; } = "";

    /// <summary>The text key of what it does.</summary>
    public string Description { get; init; } = "";

    /// <summary>The level of a new game: 0 for what it does not have yet.</summary>
    public int InitialLevel { get; init; } = 1;

    /// <summary>Whether it makes something drive faster.</summary>
    public bool IsSpeed => Type == Diamond_Mine_BulldozerMoveSpeed || Fleet.All.Any(fleet => fleet.Speed == Type);

    public static UnitKind? Find(string key) => Register.ByKey.GetValueOrDefault(key);

    public static UnitKind? Find(UpgradeTypes type) => Register.ByType.GetValueOrDefault(type);

    /// <summary>Is a class of its own because the table has to make all units before one can be found.</summary>
    private static class Register
    {
        public static readonly IReadOnlyList<UnitKind> All =
        [
            .. Building.All.SelectMany(building =>
                building.Upgrades.Concat(building.Fleets.SelectMany(fleet => fleet.Upgrades))),
        ];

        public static readonly Dictionary<string, UnitKind> ByKey = All.ToDictionary(kind => kind.Key);

        public static readonly Dictionary<UpgradeTypes, UnitKind> ByType = All.ToDictionary(kind => kind.Type);
    }
}
