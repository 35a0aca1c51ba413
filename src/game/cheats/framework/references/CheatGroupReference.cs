namespace Shaftwell.Cheats;

/// <summary>A titled block of a page with its entries.</summary>
public sealed class CheatGroupReference(CheatGroup group, IEnumerable<CheatMethodReference> entries)
{
    public string Id => group.Id;

    public string Name => group.Name;

    public IReadOnlyList<CheatMethodReference> CheatReferences { get; } = [.. entries];

    /// <summary>The same with only those that also stand on the first page.</summary>
    public CheatGroupReference QuickAccess => new(group, CheatReferences.Where(static entry => entry.HasQuickAccess));
}
