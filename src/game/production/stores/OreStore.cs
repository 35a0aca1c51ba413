namespace Shaftwell.Production;

/// <summary>What mines and refineries have in common: the ore in them, and the units that say how much there is room for.</summary>
public abstract class OreStore(Building building) : SaveableStats, IOreStore, IBaseStats, IUpdate
{
    /// <summary>A stock that lacks less than this counts as full.</summary>
    private const double AlmostFull = 0.1f;

    private UnitModel? capacityUnit;
    private UnitModel? speedUnit;

    [Inject] public BuildingFullSignal BuildingFullSignal { get; set; } = null!;

    public abstract double Ore { get; set; }

    public double OreCapacity => capacityUnit?.Ability ?? 0;

    public UpgradeTypes CapacityUnit => Building.Capacity;

    /// <summary>There may even be more than fits, when a manager who made room has left.</summary>
    public bool ReachedCapacity => Ore > OreCapacity - AlmostFull;

    /// <summary>The ore as a share of what there is room for.</summary>
    public float Fill => OreCapacity <= 0 ? 0 : ReachedCapacity ? 1 : (float)(Ore / OreCapacity);

    public abstract bool KeepsVehiclesWaiting { get; }

    public virtual string CapacityText => $"{Format(Ore)}/{Format(OreCapacity)}";

    public string SpeedText => speedUnit == null ? "" : AbilityText.Of(speedUnit);

    protected Building Building { get; } = building;

    /// <summary>Whether its units are there. Until then it does nothing.</summary>
    protected bool HasUnits => capacityUnit != null;

    /// <summary>What it makes in a minute.</summary>
    protected double Speed => speedUnit?.Ability ?? 0;

    /// <summary>Takes ore out, at most what is there.</summary>
    /// <returns>What was taken.</returns>
    public double RequestOre(double amount)
    {
        (var taken, Ore) = Take(amount, Ore);
        return taken;
    }

    public override double GetAmountWhichCanBeLoaded(ResourceTypes resourceType) =>
        resourceType == ResourceTypes.RawResource ? OreCapacity - Ore : Refuse(resourceType);

    public abstract void Update();

    public virtual void Restart()
    {
        Ore = 0;
        RefreshCapacity();
    }

    protected override void InitHandler()
    {
        speedUnit = EnvironmentModel.GetUnitModel(Building.Speed);
        capacityUnit = EnvironmentModel.GetUnitModel(CapacityUnit);
        RefreshCapacity();
    }

    protected void RefreshCapacity() => BuildingFullSignal.Dispatch(ReachedCapacity, Building.Group);
}
