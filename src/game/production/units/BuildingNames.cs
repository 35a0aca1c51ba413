using static Shaftwell.Production.UpgradeGroups;

namespace Shaftwell.Production;

/// <summary>What the documents call the buildings.</summary>
public static class BuildingNames
{
    private static readonly Dictionary<string, UpgradeGroups> Groups = new()
    {
        ["gold_mine"] = GoldMine,
        ["gold_refinery"] = GoldRefinery,
        ["gold_warehouse"] = GoldMineWarehouse,
        ["exchange_office"] = Exchange,
        ["underground_mine"] = MiniMine,
        ["diamond_mine"] = DiamondMine,
        ["diamond_refinery"] = DiamondRefinery,
        ["diamond_warehouse"] = DiamondWarehouse,
        ["ruby_mine"] = RubyMine,
        ["ruby_refinery"] = RubyRefinery,
        ["ruby_warehouse"] = RubyWarehouse,
        ["emerald_mine"] = EmeraldMine,
        ["emerald_refinery"] = EmeraldRefinery,
        ["emerald_warehouse"] = EmeraldWarehouse,
    };

    /// <summary>The building of a name; the gold mine for a name that nobody has.</summary>
    public static UpgradeGroups GroupOf(string name) => Groups.GetValueOrDefault(name, GoldMine);

    public static string NameOf(UpgradeGroups group) => Groups.First(entry => entry.Value == group).Key;
}
