using Contexts.Injection;
using Engine;
using Engine.Scene;

namespace Shaftwell.Production;

/// <summary>A mine: ore gathers in it, up to its capacity, until vehicles take it away.</summary>
public abstract class OreMine : SaveableStats, IOreStore, IBaseStats, IUpdate
{
    private UnitModel? capacityUnit;
    private UnitModel? speedUnit;
    private double secondsSinceStep;
    private int frame;

    [Inject]
    public BuildingFullSignal BuildingFullSignal { get; set; } = null!;

    /// <summary>The ore in the mine.</summary>
    public abstract double Ore { get; set; }

    public double OreCapacity => capacityUnit?.Ability ?? 0;

    public double OrePerMinute => speedUnit?.Ability ?? 0;

    public bool ReachedCapacity => IsFull(Ore, OreCapacity);

    /// <summary>The counter on the building.</summary>
    public virtual string CapacityText => $"{Format(Ore)}/{Format(OreCapacity)}";

    public virtual string SpeedText => $"{Format(OrePerMinute)} ore/min";

    public override bool CanStartLoading => true;

    /// <summary>The building group of the mine.</summary>
    protected abstract UpgradeGroups Group { get; }

    /// <summary>Whether the player has the mine.</summary>
    protected virtual bool IsOpen => true;

    /// <summary>How many frames the ore of one step took to gather.</summary>
    protected virtual int FramesPerStep => 1;

    /// <summary>Takes ore out, at most what is there.</summary>
    /// <returns>What was taken.</returns>
    public double RequestOre(double amount)
    {
        var taken = Math.Clamp(amount, 0, Ore);
        Ore = Rest(Ore, taken);
        return taken;
    }

    public override double RequestResources(double amount, ResourceTypes resourceType) =>
        resourceType == ResourceTypes.RawResource ? RequestOre(amount) : Refuse(resourceType);

    public override double GetAmountWhichCanBeLoaded(ResourceTypes resourceType) =>
        resourceType == ResourceTypes.RawResource ? OreCapacity - Ore : Refuse(resourceType);

    public override void AddResource(double amount, ResourceTypes resourceType) => Refuse();

    public override UpgradeGroups GetLoadingUpgradeGroup() => Group;

    public virtual void Update()
    {
        if (capacityUnit == null || !IsOpen)
        {
            return;
        }

        secondsSinceStep += Host.Current.Clock.Delta;

        if (frame++ % FramesPerStep == 0)
        {
            Ore = Math.Clamp(Ore + OrePerMinute / 60 * secondsSinceStep, 0, OreCapacity);
            secondsSinceStep = 0;
            ReportFullness();
        }
    }

    public void Restart()
    {
        Ore = 0;
        ReportFullness();
    }

    protected override void InitHandler()
    {
        speedUnit = EnvironmentModel.GetUnitModel(Building.Of(Group).Speed);
        capacityUnit = EnvironmentModel.GetUnitModel(Building.Of(Group).Capacity);
        ReportFullness();
    }

    private void ReportFullness() => BuildingFullSignal.Dispatch(ReachedCapacity, Group);
}
