using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>A lasting bonus as its document describes it.</summary>
public sealed record Booster(int UnlockAtLevel, string Label, string Description, Boost Boost)
{
    public static List<Booster> All(Book book) => book.Read<Document>("prestige_boosters_config").Boosters;

    private sealed record Document(List<Booster> Boosters);
}

public sealed record Boost(
    string Id,
    string Type,
    string Apply_method,
    List<float> Boost_values,
    List<UpgradeTypes> Affected_upgrade_types,
    List<UpgradeGroups> Affected_upgrade_groups,
    List<string> Affected_specials);
