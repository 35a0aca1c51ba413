namespace Wicker.Models;

/// <summary>The chests that a shop offers.</summary>
public interface IShop
{
    List<IChestItem> Items { get; set; }

    int MaxHoursTimer { get; set; }

    IChestItem? GetById(string id);
}

/// <inheritdoc cref="IShop"/>
public class ShopModel : IShop
{
    public List<IChestItem> Items { get; set; } = [];

    public int MaxHoursTimer { get; set; }

    public IChestItem? GetById(string id) => Items.Find(item => item.Id == id);
}

/// <summary>One kind of chest in the shop. Its pictures are named, not held.</summary>
public interface IChestItem
{
    string Id { get; set; }

    string Name { get; set; }

    int Cost { get; set; }

    string ActiveImage { get; set; }

    string PopupItemImage { get; set; }

    string GoldItemImage { get; set; }

    string InactiveImage { get; set; }

    int MaxItemAmount { get; set; }

    int CurrentItemAmount { get; }

    int TakenFreeChest { get; set; }

    bool IsSecondFreeChest { get; set; }

    bool IsActive { get; }

    bool IsFull { get; }

    double UnlockTime { get; set; }

    float TimeLeftToUnlock { get; }

    void AddItemAmount(float amount);

    void SpendItemAmount(float amount);

    void UpdateTimer(bool isInitialUpdate);

    void SetUnlockTimeToNow();

    void AddToUnlockTime(int hours, int minutes, int seconds);

    void HotFix();
}
