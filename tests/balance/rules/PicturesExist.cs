using Engine;
using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>Every upgrade has its icon and every manager his portrait.</summary>
public sealed class PicturesExist : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var sprites = Path.Combine(Host.Current.ResourceFolder, "sprites");
        var icons = File.ReadLines(Path.Combine(sprites, "tiers_icon.txt"))
            .Select(line => line.Split(" = ")[0])
            .ToHashSet();

        foreach (var kind in UnitKind.All.Where(kind => !icons.Contains(kind.Icon)))
        {
            yield return $"{kind.Key}: no icon {kind.Icon}";
        }

        foreach (var person in book.Managers)
        {
            if (!File.Exists(Path.Combine(sprites, "manager_avatar", $"{person.SpriteKey}.svg")))
            {
                yield return $"manager {person.Id}: no portrait {person.SpriteKey}";
            }
        }
    }
}
