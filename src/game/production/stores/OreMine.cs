using System.Text.Json.Serialization;
using Contexts.Injection;
using Engine;
using Engine.Scene;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>A mine: ore gathers in it, up to its capacity, until vehicles take it away.</summary>
public abstract class OreMine(Building building) : SaveableStats, IOreStore, IBaseStats, IUpdate
{
    private SaveData saveData = new();
    private UnitModel? capacityUnit;
    private UnitModel? speedUnit;
    private double secondsSinceStep;
    private int frame;

    [Inject]
    public BuildingFullSignal BuildingFullSignal { get; set; } = null!;

    /// <summary>The ore in the mine.</summary>
    public virtual double Ore
    {
        get => saveData.Ore;
        set => saveData.Ore = value;
    }

    public double OreCapacity => capacityUnit?.Ability ?? 0;

    public UpgradeTypes CapacityUnit => building.Capacity;

    public double OrePerMinute => speedUnit?.Ability ?? 0;

    public bool ReachedCapacity => IsFull(Ore, OreCapacity);

    public bool KeepsVehiclesWaiting => false;

    /// <summary>The counter on the building.</summary>
    public virtual string CapacityText => $"{Format(Ore)}/{Format(OreCapacity)}";

    public string SpeedText => speedUnit == null ? "" : AbilityText.Of(speedUnit);

    public override double Available => Ore;

    public override bool CanStartLoading => true;

    /// <summary>How many frames the ore of one step took to gather.</summary>
    protected virtual int FramesPerStep => 1;

    // A mine that has to be bought gathers nothing before that.
    private bool IsOpen =>
        !building.IsBoughtOnce || (GuardManager.I?.UpgradeIsUnlocked(building.Group, false) ?? false);

    /// <summary>Takes ore out, at most what is there.</summary>
    /// <returns>What was taken.</returns>
    public double RequestOre(double amount)
    {
        (var taken, Ore) = Take(amount, Ore);
        return taken;
    }

    public override double RequestResources(double amount, ResourceTypes resourceType) =>
        resourceType == ResourceTypes.RawResource ? RequestOre(amount) : Refuse(resourceType);

    public override double GetAmountWhichCanBeLoaded(ResourceTypes resourceType) =>
        resourceType == ResourceTypes.RawResource ? OreCapacity - Ore : Refuse(resourceType);

    public override void AddResource(double amount, ResourceTypes resourceType) => Refuse();

    public override UpgradeGroups GetLoadingUpgradeGroup() => building.Group;

    public void Update()
    {
        if (capacityUnit == null || !IsOpen)
        {
            return;
        }

        secondsSinceStep += Host.Current.Clock.Delta;

        if (frame++ % FramesPerStep == 0)
        {
            Gather(secondsSinceStep);
            secondsSinceStep = 0;
            RefreshCapacity();
        }
    }

    public void Restart()
    {
        Ore = 0;
        RefreshCapacity();
    }

    protected override void InitHandler()
    {
        speedUnit = EnvironmentModel.GetUnitModel(building.Speed);
        capacityUnit = EnvironmentModel.GetUnitModel(CapacityUnit);
        RefreshCapacity();
    }

    /// <summary>What happens in a mine while time goes by: ore comes out of the rock.</summary>
    protected virtual void Gather(double seconds) => AddRawResourceUpToCapacity(seconds);

    /// <summary>Adds the ore that the mine yields in this time, as far as there is room.</summary>
    protected void AddRawResourceUpToCapacity(double seconds) =>
        Ore = Math.Clamp(Ore + OrePerMinute / 60 * seconds, 0, OreCapacity);

    protected override void OnLoadSavings() =>
        HaveSavings = SaveLoadManager.Load(ref saveData, SaveFilePrefix, this);

    protected override void OnSave() => SaveLoadManager.Save(saveData, SaveFilePrefix, this);

    private void RefreshCapacity() => BuildingFullSignal.Dispatch(ReachedCapacity, building.Group);

    public sealed class SaveData
    {
        [JsonRequired]
        [JsonPropertyName("ore")]
        public double Ore { get; set => field = Math.Max(value, 0); }
    }
}
