namespace Wicker.Models;

/// <summary>The chests that a shop offers.</summary>
public interface IShop
{
    IReadOnlyList<IChestItem> Items { get; set; }

    /// <summary>After so many hours the free chest comes back.</summary>
    int MaxHoursTimer { get; set; }

    IChestItem? GetById(string id);
}
