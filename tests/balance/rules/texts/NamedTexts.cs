using System.Text.RegularExpressions;
using Shaftwell.Production;
using Shaftwell.Progression;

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

    /// <summary>Every whole key in the code, found by the words that ask for texts.</summary>
    private static IEnumerable<(string, string)> InCode() =>
        from file in Directory.EnumerateFiles(GameSource.Folder, "*.cs", SearchOption.AllDirectories)
        from Match question in Question().Matches(File.ReadAllText(file))
        from Match key in WholeKey().Matches(question.Value)
        select (key.Groups[1].Value, Path.GetFileName(file));

    /// <summary>Up to the bracket that closes it.</summary>
    [GeneratedRegex(@"\b(GetTranslation|Translate|LocalizeText|HudBarButton|Stage\.Tell|Stage\.Say)\("
        + @"(?>[^()]+|(?<open>\()|(?<-open>\)))*(?(open)(?!))\)")]
    private static partial Regex Question();

    [GeneratedRegex(@"(?<!\$)""([A-Za-z]\w*(/\w+)?)""")]
    private static partial Regex WholeKey();

    private sealed record Bundle(string Id, string StringId1, string StringId2);
}
