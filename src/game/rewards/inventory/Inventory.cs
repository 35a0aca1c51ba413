namespace Shaftwell.Rewards;

/// <inheritdoc cref="IInventory"/>
public sealed class Inventory : IInventory
{
    public const string ItemsSaveFileName = "inventory_model_items";
    public const string TutorialSaveFileName = "inventory_tutorial";

    public Inventory()
    {
        foreach (var item in Items)
        {
            item.OnAmountAdded.Add(ItemAmountChanged.Raise);
            item.OnAmountSpent.Add(ItemAmountChanged.Raise);
            item.OnStateChange.Add(ItemStateChanged.Raise);
        }
    }

    [Inject] public SaveInventoryTutorialDataSignal SaveTutorialSignal { get; set; } = null!;

    public IReadOnlyList<IInventoryItem> Items { get; } = [.. Good.All.Select(good => good.CreateItem())];

    public bool HasNew => Items.Any(item => item.IsNew);

    public Event ItemAmountChanged { get; } = new();

    public Event ItemStateChanged { get; } = new();

    public bool IsInventoryTutorialDone { get; set; }

    public void SaveInventoryTutorial() => SaveTutorialSignal.Dispatch();

    public T Get<T>()
        where T : IInventoryItem => Items.OfType<T>().First();

    public IInventoryItem? Find(object kind) => Items.FirstOrDefault(item => item.Good.Kind.Equals(kind));

    public void FillByInitialItems()
    {
        foreach (var item in Items)
        {
            item.Amount = item.Good.FirstAmount;
            item.IsNew = item.Amount > 0;
        }
    }

    public void Restore(IReadOnlyList<IInventoryItem> saved)
    {
        if (saved.Any(item => item.Amount < 0))
        {
            throw new InvalidDataException("Nobody owns less than nothing.");
        }

        foreach (var item in Items)
        {
            var stock = saved.FirstOrDefault(entry => entry.Id == item.Id);
            item.Amount = stock?.Amount ?? 0;
            item.IsNew = stock?.IsNew ?? false;
        }
    }
}
