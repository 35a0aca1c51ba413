namespace Wicker.Models;

/// <inheritdoc cref="IShop"/>
public class ShopModel : IShop
{
    public IReadOnlyList<IChestItem> Items { get; set; } = [];

    public int MaxHoursTimer { get; set; }

    public IChestItem? GetById(string id) => Items.FirstOrDefault(item => item.Id == id);
}
