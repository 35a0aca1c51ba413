using Shaftwell.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Vehicles;

/// <summary>
/// Loads the dumpers of a quarry. The ore leaves the mine when the bucket takes it and is in the vehicle when the bucket
/// has emptied it. At the gold quarry it moves on with each group of layers.
/// </summary>
public sealed class SmallExcavator : View
{
    /// <summary>How much farther from the cab than the middle of the load the bucket is emptied: it is wider than some beds, and cabs get chimneys.</summary>
    private const float DistanceToCab = 1;

    private int previousLevelGroup = -1;

    /// <summary>The load point that it serves.</summary>
    public required SupplyTriggerBase SupplyTriggerBase { get; init; }

    /// <summary>What one sees of it.</summary>
    public required Loader Loader { get; init; }

    /// <summary>The pile that gets smaller with each bucket, if there is one.</summary>
    public RocksChunk? RocksChunk { get; init; }

    /// <summary>The quarry whose layers it follows; without one it stays.</summary>
    public LevelBinder? LevelBinder { get; init; }

    /// <summary>Where it stands for each group of layers.</summary>
    public IReadOnlyList<Place> TransformData { get; init; } = [];

    /// <summary>It has moved to the place of a group of layers.</summary>
    public Event<int> PositionChanged { get; } = new();

    /// <summary>It begins to load a vehicle.</summary>
    public Event LoadVehicleStarted { get; } = new();

    /// <summary>The ore is in the vehicle.</summary>
    public Event LoadVehicleFinished { get; } = new();

    protected override void Wake()
    {
        Loader.Rocks.Active = false;
        Loader.Player.On(Loader.Grabbed).Add(OnRockGrabbed);
        Loader.Player.On(Loader.Emptied).Add(OnRocksLoadingFinished);
        SupplyTriggerBase.OnSupplyDurationChanged.Add(SupplyDurationHandler);
        SupplyTriggerBase.SupplyStartedAction.Add(OnMiningTruckArrived);
        SupplyTriggerBase.ResourceAutoHoldIsOn = false;
        SupplyTriggerBase.ResourceAutoUnholdIsOn = false;
    }

    protected override void Start()
    {
        FaceVehicles();

        if (LevelBinder != null)
        {
            Follow(LevelBinder.LevelChanged, _ => OnCareerLevelChanged(LevelBinder.CurrentLevelGroup));
            OnCareerLevelChanged(LevelBinder.CurrentLevelGroup);
        }
    }

    private void OnCareerLevelChanged(int group)
    {
        if (group != previousLevelGroup)
        {
            previousLevelGroup = group;
            ChangePosition(group);
        }
    }

    private void ChangePosition(int group)
    {
        TransformData[group].Put(Loader);
        FaceVehicles();
        Loader.Player.Signal(Loader.LoadRocksAnimatorValue, false);
        PositionChanged.Raise(group);
    }

    /// <summary>Vehicles wait below the progress bar of the load point; their beds are at the back.</summary>
    private void FaceVehicles()
    {
        var bar = SupplyTriggerBase.LoaderUiLocation;
        Loader.Face(bar.WorldPosition - bar.WorldForward);
    }

    /// <summary>One load lasts as long as a transfer.</summary>
    private static float CalculateSpeedForAnimator(float seconds) => (float)Loader.LoadSeconds / seconds;

    private void SupplyDurationHandler(float seconds) => Loader.Player.Speed = CalculateSpeedForAnimator(seconds);

    private void OnMiningTruckArrived()
    {
        SupplyDurationHandler(SupplyTriggerBase.SupplyDuration);

        // None stops just where the one before did, and a larger one has its bed farther back.
        if (SupplyTriggerBase.Vehicle is { } vehicle)
        {
            Loader.Face(vehicle.Cargo.Goods.WorldPosition - (DistanceToCab * vehicle.SceneObject.WorldForward));
        }

        // The vehicle before may have been sent on in the midst of its load. This one gets a bucket of its own.
        Loader.Player.Signal(Loader.LoadRocksAnimatorValue, false);
        Loader.Player.Signal(Loader.LoadRocksAnimatorValue, true);
        LoadVehicleStarted.Raise();
    }

    private void OnRockGrabbed()
    {
        SupplyTriggerBase.PutResourceOnHold();
        Loader.Rocks.Active = true;
        RocksChunk?.DisableOneTopRock();
        Sounds.Bucket.Play(Loader);
    }

    private void OnRocksLoadingFinished()
    {
        SupplyTriggerBase.UnholdResourceToCar();
        Loader.Rocks.Active = false;
        Loader.Player.Signal(Loader.LoadRocksAnimatorValue, false);
        LoadVehicleFinished.Raise();
    }
}
