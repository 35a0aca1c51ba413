using System.Reflection;

namespace Shaftwell.Cheats;

/// <summary>A page.</summary>
public sealed class CheatClassReference : CheatInstanceReference
{
    public CheatClassReference(object instance)
        : base(instance.GetType().GetCustomAttribute<CheatClass>()!)
    {
        Instance = instance;
        Member = instance.GetType();
    }

    /// <summary>Makes one that no class stands behind.</summary>
    public CheatClassReference(string name)
        : base(new CheatClass(name)) => SortingOrder = 0;

    public object? Instance { get; }
}
