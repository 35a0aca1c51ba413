using System.Text.RegularExpressions;
using Shaftwell.Ui;

namespace Balance.Rules;

/// <summary>Things that a player sees side by side never have the same name.</summary>
public sealed partial class NamesTellThingsApart : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var buildings = NamedTexts.Buildings.ToHashSet();

        foreach (var language in Language.All)
        {
            var texts = new TextBook(language);
            var twins = texts.Keys
                .Select(key => (Key: key, Family: buildings.Contains(key) ? "buildings" : Family().Match(key).Value))
                .Where(name => name.Family.Length > 0)
                .GroupBy(name => (name.Family, texts.Find(name.Key)), name => name.Key)
                .Where(names => names.Count() > 1);

            foreach (var names in twins)
            {
                yield return $"{language.Name}, {string.Join(" and ", names)}: "
                    + $"\"{names.Key.Item2}\" stands for both, rename one";
            }
        }
    }

    /// <summary>What the keys of such names have in common.</summary>
    [GeneratedRegex("^(ManagerName/|PRESTIGE_MISSIONS/|VIPUpgrades/(?=.*_title)|UpgradeDescription/upgrade_.*_tittle_"
        + "|PopupComponents/(Description_manager_|Collection_manager_filter_|Assign_manager_buttion_))")]
    private static partial Regex Family();
}
