using Shaftwell.Production;

namespace GameTests.Vehicles;

/// <summary>A building without a limit, unless a test gives it one.</summary>
public sealed class Store : SaveableStats
{
    public double Stock { get; set; } = 1e9;

    public double Room { get; set; } = 1e9;

    /// <summary>How many vehicles took or brought something.</summary>
    public int Visits { get; private set; }

    public override bool CanStartLoading => Stock > 0;

    public override double Available => Stock;

    public override double RequestResources(double amount, ResourceTypes resourceType)
    {
        var taken = Math.Min(amount, Stock);
        Stock -= taken;
        Visits++;
        return taken;
    }

    public override double GetAmountWhichCanBeLoaded(ResourceTypes resourceType) => Room;

    public override void AddResource(double amount, ResourceTypes resourceType)
    {
        Stock += amount;
        Room -= amount;
        Visits++;
    }

    public override UpgradeGroups GetLoadingUpgradeGroup() => UpgradeGroups.GoldMine;

    protected override void OnLoadSavings()
    {
    }

    protected override void OnSave()
    {
    }
}
