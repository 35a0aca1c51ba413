namespace Shaftwell.Cheats;

/// <summary>A titled block of a page with its entries.</summary>
public sealed class CheatGroupReference(CheatGroup group, IEnumerable<CheatMethodReference> entries)
{
    public string Id => group.Id;

    public string Name => group.Name;

    public IReadOnlyList<CheatMethodReference> CheatReferences { get; } = [.. entries];
}
