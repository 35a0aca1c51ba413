using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Ui;

namespace Balance.Rules;

/// <summary>The keys of texts that the documents and the code name, each with the place where it stands.</summary>
internal static partial class NamedTexts
{
    public static IEnumerable<(string Key, string Place)> All(Book book) =>
    [
        .. OfUpgrades(),
        .. Buildings.Select(key => (key, "a building")),
        .. Building.All.Select(building => ("PopupComponents/" + building.Look.Tab, "the short name of a building")),
        .. OfManagers(book),
        .. OfMissions(book),
        .. OfRanks(book),
        .. OfOffers(book),
        .. InCode(),
    ];

    /// <summary>The text keys of all buildings' names.</summary>
    public static IEnumerable<string> Buildings =>
        Building.All.Select(building => "PopupComponents/" + BuildingLook.Of(building.Group).TitleKey);

    private static IEnumerable<(string, string)> OfUpgrades() => UnitKind.All
        .SelectMany(kind => new[] { kind.Title, kind.Description }.Select(text => (text, kind.Key)))
        .Where(entry => entry.text.Length > 0)
        .Select(entry => ("UpgradeDescription/" + entry.text, $"the upgrade {entry.Key}"));

    private static IEnumerable<(string, string)> OfManagers(Book book) => book.Managers.SelectMany(person => new[]
    {
        ("ManagerName/" + person.Name, $"manager {person.Id}"),
        ("ManagerSkills/" + person.Skill.Description, $"manager {person.Id}"),
    });

    private static IEnumerable<(string, string)> OfMissions(Book book)
    {
        foreach (var (_, _, mission) in RankMissions.Read(book).Where(entry => entry.Mission != null))
        {
            yield return ("PRESTIGE_MISSIONS/" + mission!.LocKey, mission.ToString());

            if (mission.Context.ConditionLoc.Length > 0)
            {
                yield return (mission.Context.ConditionLoc, mission.ToString());
            }
        }
    }

    private static IEnumerable<(string, string)> OfRanks(Book book) =>
    [
        .. book.Read<PrestigeUnlocksModel.PrestigeUnlocksConfigData>("unlock_prestige_rewards").Unlocks
            .Select(unlock => ("PopupComponents/" + unlock.LocKey, $"rank {unlock.Rank}")),
        .. Booster.All(book).SelectMany(booster => new[] { booster.Label, booster.Description }
            .Select(text => ("VIPUpgrades/" + text, $"booster {booster.Boost.Id}"))),
    ];

    private static IEnumerable<(string, string)> OfOffers(Book book) => book.Read<List<Bundle>>("bundles")
        .SelectMany(bundle => new[] { bundle.StringId1, bundle.StringId2 }
            .Select(text => ("PopupComponents/" + text, $"the offer {bundle.Id}")));

    /// <summary>Every whole key among the texts that were compiled into the game.</summary>
    private static List<(string, string)> InCode()
    {
        using var file = new PEReader(File.OpenRead(typeof(Localization).Assembly.Location));
        var code = file.GetMetadataReader();
        var found = new List<(string, string)>();

        for (var at = code.GetNextHandle(MetadataTokens.UserStringHandle(0)); !at.IsNil; at = code.GetNextHandle(at))
        {
            if (WholeKey().IsMatch(code.GetUserString(at)))
            {
                found.Add((code.GetUserString(at), "the code"));
            }
        }

        return found;
    }

    [GeneratedRegex("^(PopupComponents|UpgradeDescription|PRESTIGE_MISSIONS|VIPUpgrades|ManagerName|ManagerSkills)"
        + "/\\w+$")]
    private static partial Regex WholeKey();

    private sealed record Bundle(string Id, string StringId1, string StringId2);
}
