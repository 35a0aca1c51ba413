using System.Text.Json.Serialization;

namespace Shaftwell.Production;

/// <summary>A mine: ore gathers in it, up to its capacity, until vehicles take it away.</summary>
public abstract class OreMine(Building building) : OreStore(building)
{
    private SaveData saveData = new();
    private double secondsSinceStep;
    private int frame;

    public override double Ore
    {
        get => saveData.Ore;
        set => saveData.Ore = value;
    }

    public double OrePerMinute => Speed;

    public override bool KeepsVehiclesWaiting => false;

    public override double Available => Ore;

    public override bool CanStartLoading => true;

    /// <summary>How many frames the ore of one step took to gather.</summary>
    protected virtual int FramesPerStep => 1;

    public override double RequestResources(double amount, ResourceTypes resourceType) =>
        resourceType == ResourceTypes.RawResource ? RequestOre(amount) : Refuse(resourceType);

    public override void AddResource(double amount, ResourceTypes resourceType) => Refuse();

    public override UpgradeGroups GetLoadingUpgradeGroup() => Building.Group;

    public override void Update()
    {
        if (!HasUnits)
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

    /// <summary>What happens in a mine while time goes by: ore comes out of the rock.</summary>
    protected virtual void Gather(double seconds) => AddRawResourceUpToCapacity(seconds);

    /// <summary>Adds the ore that the mine yields in this time, as far as there is room.</summary>
    protected void AddRawResourceUpToCapacity(double seconds) =>
        Ore = Math.Clamp(Ore + OrePerMinute / 60 * seconds, 0, OreCapacity);

    protected override void OnLoadSavings() => Load(ref saveData);

    protected override void OnSave() => Save(saveData);

    public sealed class SaveData
    {
        [JsonRequired]
        [JsonPropertyName("ore")]
        public double Ore { get; set => field = Math.Max(value, 0); }
    }
}
