using System.Collections.Concurrent;

namespace Shaftwell.Cheats;

/// <summary>Which view shows which kind of entry.</summary>
public static class CheatViewConfig
{
    /// <summary>Kinds without a row have no view. In the place of an enumerator stands what it repeats.</summary>
    private static readonly Dictionary<CheatMethodTypes, Func<CheatEntryView>> Views = new()
    {
        [CheatMethodTypes.Operation] = static () => new CheatOperationView(),
        [CheatMethodTypes.DataGetter] = static () => new CheatDataGetterView(),
        [CheatMethodTypes.ImageGetter] = static () => new CheatImageGetterView(),
        [CheatMethodTypes.Toggle] = static () => new CheatToggleView(),
        [CheatMethodTypes.Range] = static () => new CheatSliderView(),
        [CheatMethodTypes.Message] = static () => new CheatMessageView(),
    };

    private static readonly ConcurrentDictionary<string, Type?> CustomViews = [];

    /// <summary>Makes the view of an entry: its own, if it names one, else that of its kind.</summary>
    public static CheatEntryView? GetView(CheatMethodReference entry)
    {
        if (!Views.TryGetValue(entry.MethodType, out var create))
        {
            return null;
        }

        return entry.CustomViewId.Length > 0 && CustomViews.GetOrAdd(entry.CustomViewId, FindCustomView) is { } type
            ? (CheatEntryView)Activator.CreateInstance(type)!
            : create();
    }

    private static Type? FindCustomView(string id)
    {
        var type = typeof(CheatViewConfig).Assembly.GetType($"{typeof(CheatViewConfig).Namespace}.{id}");

        if (type?.IsSubclassOf(typeof(CheatEntryView)) == true)
        {
            return type;
        }

        Journal.Error($"Couldn't find custom cheat view {id}!");
        return null;
    }
}
