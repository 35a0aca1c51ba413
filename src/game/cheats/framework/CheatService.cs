using System.Collections;
using System.Reflection;

namespace Shaftwell.Cheats;

/// <inheritdoc cref="ICheatService"/>
public class CheatService : ICheatService
{
    private const string ShowOnStartKey = "@cheats_show_on_start";

    // They keep the order in which the pages were found.
    private readonly OrderedDictionary<CheatClassReference, IReadOnlyList<CheatMethodReference>> cheats = [];
    private readonly OrderedDictionary<CheatClassReference, IReadOnlyList<CheatGroupReference>> groups = [];
    private readonly List<CheatGroupReference> quickAccess = [];

    /// <summary>The classes of all pages. Nothing else names them: a build that drops unused code must keep them.</summary>
    public static IReadOnlyList<Type> CheatClasses =>
        [.. typeof(CheatService).Assembly.GetTypes().Where(static type => type.IsDefined(typeof(CheatClass), false))];

    public Event OnShowOnStartChanged { get; } = new();

    public bool ShowOnStart
    {
        get => Host.Current.Preferences.GetBool(ShowOnStartKey, otherwise: true);
        set
        {
            Host.Current.Preferences.SetBool(ShowOnStartKey, value);
            OnShowOnStartChanged.Raise();
        }
    }

    public IReadOnlyDictionary<CheatClassReference, IReadOnlyList<CheatMethodReference>> CheatsRegister => cheats;

    public IReadOnlyDictionary<CheatClassReference, IReadOnlyList<CheatGroupReference>> CheatGroupsRegister => groups;

    public IReadOnlyList<CheatGroupReference> QuickAccessRegister => quickAccess;

    public void Initialize()
    {
        Journal.Info($"{CheatClasses.Count} cheat classes found");

        foreach (var type in CheatClasses)
        {
            Register(Activator.CreateInstance(type)!);
        }
    }

    /// <summary>Takes a page with all its entries.</summary>
    public void Register(object page)
    {
        ClassInstanceHandler(page);
        var reference = new CheatClassReference(page);
        CheatMethodReference[] entries =
        [
            .. page.GetType().GetMethods()
                .Where(static method => method.IsDefined(typeof(CheatMethod)))
                .Select(method => new CheatMethodReference(page, method)),
        ];
        CheatGroupReference[] ownGroups =
        [
            .. entries.GroupBy(static entry => entry.Group.Id).Select(static group => new CheatGroupReference(
                group.First().Group, group.OrderBy(static entry => entry.SortingOrder))),
        ];
        cheats.Add(reference, entries);
        groups.Add(reference, ownGroups);
        Connect(ownGroups);
        quickAccess.AddRange(
            ownGroups.Select(static group => group.QuickAccess).Where(static group => group.CheatReferences.Count > 0));
    }

    /// <summary>Prepares a new page before its entries are read.</summary>
    protected virtual void ClassInstanceHandler(object page)
    {
    }

    private static void Connect(CheatGroupReference[] groups)
    {
        var entries = groups.SelectMany(static group => group.CheatReferences, (group, entry) => (group, entry)).ToList();
        entries.ForEach(static pair => pair.entry.SetDependencies(pair.entry.FindDependencies(pair.group)));

        // Whatever is repeated must know its own getter and listeners by now.
        foreach (var (_, entry) in entries)
        {
            if (entry is { MethodType: CheatMethodTypes.Enumerator, Dependencies: { Count: > 0 } templates })
            {
                entry.SetDependencies([.. BuildEnumerableCheatMethodRef(entry, templates), .. templates]);
            }
        }
    }

    private static IEnumerable<CheatMethodReference> BuildEnumerableCheatMethodRef(
        CheatMethodReference enumerator, IReadOnlyList<CheatMethodReference> templates) =>
        ((IEnumerable)enumerator.Execute()!).Cast<object?>().SelectMany(
            (value, link) => templates.Select(template => new CheatMethodReferenceEnum(template, value, link)));
}
