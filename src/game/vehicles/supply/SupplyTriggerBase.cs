using Engine.Contacts;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>
/// A place on the road where vehicles fetch goods from a building or bring them. It holds one vehicle at a time for as
/// long as the transfer lasts; its object needs a trigger shorter than the distance between two queueing vehicles.
/// </summary>
public class SupplyTriggerBase : StartedView, IContactEnter
{
    private const float ShortestDuration = 0.01f;

    /// <summary>How much faster than usual it serves a vehicle when the player has bought haste.</summary>
    private const float Zeal = 4;

    /// <summary>He sees all of that within a moment.</summary>
    private const float LongestWithZeal = 0.8f;

    private UnitModel supplyDurationModel = null!;
    private double resourceOnHold;
    private float usualDuration;
    private float share;
    private bool hasZeal;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public TransportFullSignal TransportFullSignal { get; set; } = null!;

    public required SupplyAction SupplyAction { get; init; }

    public required ResourceTypes ResourceType { get; init; }

    /// <summary>The unit whose ability is the time of a transfer.</summary>
    public required UpgradeTypes DurationType { get; init; }

    /// <summary>The building that gives or takes the goods.</summary>
    public required SaveableStats SaveableStats { get; init; }

    /// <summary>Where the progress bar hovers.</summary>
    public required SceneObject LoaderUiLocation { get; init; }

    /// <summary>A vehicle is held, and its transfer begins.</summary>
    public Event SupplyStartedAction { get; } = new();

    public Event<float> OnSupplyDurationChanged { get; } = new();

    /// <summary>
    /// How much of a transfer's time is over, from 0 to 1, in every frame of it. Whatever moves meanwhile is a pose of
    /// this number, so it fits any duration.
    /// </summary>
    public Event<float> ShareChanged { get; } = new();

    /// <summary>The time of a transfer is over.</summary>
    public Event OnSupplyFinished { get; } = new();

    /// <summary>The player wants the vehicle that it holds to hurry.</summary>
    public Event TappedInVain { get; } = new();

    /// <summary>The vehicle that it holds now.</summary>
    public TruckBase? Vehicle { get; private set; }

    /// <summary>How much it gives to that vehicle, or takes from it.</summary>
    public double Amount => Vehicle switch
    {
        null => 0,
        _ when SupplyAction == SupplyAction.Load => Math.Min(Vehicle.FreeCapacity, SaveableStats.Available),
        _ => Math.Clamp(SaveableStats.GetAmountWhichCanBeLoaded(ResourceType), 0, Vehicle.LoadAmount),
    };

    public bool IsForLoading => SupplyAction == SupplyAction.Load;

    /// <summary>Seconds of one transfer.</summary>
    public float SupplyDuration => hasZeal ? Math.Min(usualDuration / Zeal, LongestWithZeal) : usualDuration;

    /// <summary>Until the vehicle that it holds is served.</summary>
    public double SecondsLeft => (1 - share) * SupplyDuration;

    /// <summary>Whether that vehicle waits for something to load, and nobody knows how long.</summary>
    public bool LacksGoods => WaitsForGoods && share == 0 && !SaveableStats.CanStartLoading;

    /// <summary>Whether the vehicle drives on when the time is over.</summary>
    public bool AutoReleaseCarIsOn { get; set; } = true;

    /// <summary>Whether the goods leave the building when the time is over; otherwise somebody fetches them.</summary>
    public bool ResourceAutoHoldIsOn { get; set; } = true;

    /// <summary>Whether the goods are in the vehicle when the time is over; otherwise somebody puts them in.</summary>
    public bool ResourceAutoUnholdIsOn { get; set; } = true;

    /// <summary>Whether a vehicle stays at an empty building until there is something to load; otherwise it drives on with nothing.</summary>
    public bool WaitsForGoods { get; set; }

    public void ContactEntered(Collider other)
    {
        if (Vehicle != null
            || TruckBase.Of(other) is not { } arrived
            || (IsForLoading && arrived.IsUploaded))
        {
            return;
        }

        arrived.DisableAcceleration();
        arrived.IsUploaded = IsForLoading;

        if (HasWorkFor(arrived))
        {
            StartManagingSupply(arrived);
        }
    }

    /// <summary>Takes what the vehicle has room for out of the building.</summary>
    public void PutResourceOnHold()
    {
        if (Vehicle != null)
        {
            resourceOnHold = SaveableStats.RequestResources(Vehicle.FreeCapacity, ResourceType);
        }
    }

    /// <summary>Puts the goods on hold into the vehicle; they are lost if it has left.</summary>
    public void UnholdResourceToCar()
    {
        if (Vehicle != null)
        {
            Vehicle.Load(resourceOnHold);
            TransportFullSignal.Dispatch(Vehicle.IsFullyLoaded, SaveableStats.GetLoadingUpgradeGroup());
        }

        resourceOnHold = 0;
    }

    /// <summary>Whether a vehicle that comes is held.</summary>
    public bool HasWorkFor(TruckBase arrived) => IsForLoading
        ? (WaitsForGoods || SaveableStats.CanStartLoading) && !arrived.IsFullyLoaded
        : arrived.IsLoadedFlag;

    /// <summary>Lets the player, who is about to look here, see all of what is taken off the vehicle. Nothing of it counts yet.</summary>
    public void UnloadAnew()
    {
        if (!IsForLoading)
        {
            share = 0;
        }
    }

    /// <summary>Serves a vehicle in no time, whether it is here or still on its way, and lets it drive on.</summary>
    /// <returns>Whether it has nothing left to do here.</returns>
    public bool ServeAtOnce(TruckBase next)
    {
        // One that left with nothing would be back only after a whole round.
        if ((Vehicle != null && Vehicle != next)
            || (IsForLoading && next.LoadAmount + resourceOnHold + SaveableStats.Available <= 0))
        {
            return false;
        }

        Vehicle = next;
        next.IsUploaded = IsForLoading;

        if (!IsForLoading)
        {
            UnloadFinished(next);
        }
        else
        {
            // A bucket may hold its goods already.
            if (resourceOnHold <= 0)
            {
                PutResourceOnHold();
            }

            UnholdResourceToCar();
        }

        ReleaseCar();
        return IsForLoading || !next.IsLoadedFlag;
    }

    /// <summary>Lets the vehicle drive on. A transfer that isn't over yet comes to nothing.</summary>
    public void ReleaseCar()
    {
        var released = Vehicle;
        Vehicle = null;
        released?.TappedInVain.Remove(TappedInVain.Raise);
        released?.HasSpedUp.Remove(ShowZeal);
        released?.Cargo.ShowMoved(0, 0);
        released?.LoadUnloadPause(false);
    }

    protected override void InitHandler()
    {
        supplyDurationModel = EnvironmentModel.GetUnitModel(DurationType)!;
        Follow(supplyDurationModel.Update, _ => SupplyDurationHandler());
        SupplyDurationHandler();
    }

    private void SupplyDurationHandler()
    {
        var before = usualDuration;
        usualDuration = Math.Max((float)supplyDurationModel.Ability, ShortestDuration);
        SetZeal(hasZeal || usualDuration < before);
    }

    /// <summary>Serves the vehicle that it holds in no time, or else the next one.</summary>
    private void ShowZeal() => SetZeal(true);

    private void SetZeal(bool isThere)
    {
        hasZeal = isThere;
        OnSupplyDurationChanged.Raise(SupplyDuration);
    }

    private void StartManagingSupply(TruckBase arrived)
    {
        Vehicle = arrived;
        arrived.TappedInVain.Add(TappedInVain.Raise);
        arrived.HasSpedUp.Add(ShowZeal);

        if (!arrived.IsIgnoreTriggerTutor)
        {
            arrived.LoadUnloadPause(true);
        }

        StartRoutine(Transfer());
    }

    private IEnumerator<Wait> Transfer()
    {
        share = 0;

        while (LacksGoods && Vehicle.IsAlive())
        {
            yield return Wait.NextFrame;
        }

        SupplyStartedAction.Raise();

        // A new rank takes the vehicle away in the midst of it, or sends it elsewhere.
        for (share = 0; share <= 1 && Vehicle.IsAlive(); share += Host.Current.Clock.Delta / SupplyDuration)
        {
            ShareChanged.Raise(share);
            ShowGoods();
            yield return Wait.NextFrame;
        }

        ShareChanged.Raise(1);
        SetZeal(false);
        FinishManagingSupply();
    }

    /// <summary>Lets one see how far the goods have come, unless somebody else brings them.</summary>
    private void ShowGoods()
    {
        if (SupplyAction == SupplyAction.Unload || ResourceAutoHoldIsOn)
        {
            Vehicle?.Cargo.ShowMoved(SupplyAction == SupplyAction.Unload ? -Amount : Amount, Smooth.Between(share, 0.1f, 0.9f));
        }
    }

    private void FinishManagingSupply()
    {
        OnSupplyFinished.Raise();

        if (!Vehicle.IsAlive())
        {
            Vehicle = null;
            return;
        }

        if (SupplyAction == SupplyAction.Unload)
        {
            UnloadFinished(Vehicle);
        }
        else
        {
            LoadFinished();
        }

        if (AutoReleaseCarIsOn)
        {
            ReleaseCar();
        }
    }

    private void UnloadFinished(TruckBase unloaded)
    {
        var amount = Amount;
        unloaded.UnloadAmount(amount);
        SaveableStats.AddResource(amount, ResourceType);
    }

    private void LoadFinished()
    {
        if (ResourceAutoHoldIsOn)
        {
            PutResourceOnHold();
        }

        if (ResourceAutoUnholdIsOn)
        {
            UnholdResourceToCar();
        }
    }
}
