namespace Shaftwell.Cheats;

// With these a plain class becomes a page of the cheat screen, and its methods the entries.

public abstract class CheatAttribute(string id, string name) : Attribute
{
    public string Id => id;

    public string Name => name;
}

/// <summary>Makes a class a page. It is made without arguments, and injected.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class CheatClass(string name) : CheatAttribute("", name);

/// <summary>Makes a method an entry. What shape it must have follows from its kind.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatMethod(string id, string name, CheatMethodTypes methodType = CheatMethodTypes.None)
    : CheatAttribute(id, name)
{
    public CheatMethod(string name)
        : this("", name)
    {
    }

    public CheatMethodTypes MethodType => methodType;
}

/// <summary>The titled block in which an entry stands. Each entry has one; a page names its own in a derived class.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class CheatGroup(string id, string name) : CheatAttribute(id, name);

/// <summary>The entries of the same group that this one uses: its getter, its listeners, what an enumerator repeats.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatDependencies(params string[] dependencies) : Attribute
{
    public IReadOnlyList<string> Dependencies => dependencies;
}

/// <summary>The place of a page, or of an entry in its group. Those without one come first.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
public sealed class CheatSortingOrder(int value) : Attribute
{
    public int Value => value;
}

/// <summary>The page has no button; the entry is only there for others.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
public sealed class HideCheatView : Attribute;

/// <summary>An enumerator repeats this entry for each of its values, which is the first argument.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class LinkedCheat : Attribute
{
    /// <summary>The same for all that is shown of one value.</summary>
    public int LinkId { get; init; }
}

/// <summary>The entry is shown by a view of its own, a class of that name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CustomCheatView(string viewId) : Attribute
{
    public string ViewId => viewId;
}

/// <summary>The entry is also shown on the first page.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatQuickAccess : Attribute;
