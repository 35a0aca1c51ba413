using Engine.Contacts;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Shaftwell.Attic;

/// <summary>
/// Loads the trucks that stop at its trigger, one after another. It begins when there are rocks on its pile and ore in the
/// mine, and lets a truck go when its bucket is empty, however long that takes.
/// </summary>
public sealed class DiamondExcavatorSmall : View, IContactEnter, IUpdate
{
    private readonly Queue<TruckBase> arrived = [];
    private bool isLoading;

    /// <summary>What one sees of it.</summary>
    public required Loader Loader { get; init; }

    /// <summary>The pile that gets smaller with each bucket.</summary>
    public required RocksChunk RocksChunk { get; init; }

    /// <summary>The mine whose ore it loads.</summary>
    public required SaveableStats DiamondMineStats { get; init; }

    public void ContactEntered(Collider other)
    {
        if (TruckBase.Of(other) is not { } truck)
        {
            return;
        }

        truck.DisableAcceleration();

        if (!truck.IsFullyLoaded)
        {
            truck.LoadUnloadPause(true);
            arrived.Enqueue(truck);
        }
    }

    public void Update()
    {
        if (isLoading || RocksChunk.IsChunkEmpty || DiamondMineStats.Available < 1 || !arrived.TryPeek(out var truck))
        {
            return;
        }

        isLoading = true;
        Loader.Face(truck.Position - truck.SceneObject.WorldForward);
        Loader.Player.Signal(Loader.LoadRocksAnimatorValue, true);
    }

    protected override void Wake()
    {
        Loader.Rocks.Active = false;
        Follow(Loader.Player.On(Loader.Grabbed), OnRockGrabbed);
        Follow(Loader.Player.On(Loader.Emptied), OnRocksLoadingFinished);
    }

    private void OnRockGrabbed()
    {
        Loader.Rocks.Active = true;
        RocksChunk.DisableOneTopRock();
    }

    private void OnRocksLoadingFinished()
    {
        isLoading = false;
        Loader.Rocks.Active = false;
        Loader.Player.Signal(Loader.LoadRocksAnimatorValue, false);

        if (arrived.TryDequeue(out var truck) && !truck.IsDestroyed)
        {
            truck.Load(DiamondMineStats.RequestResources(truck.FreeCapacity, ResourceTypes.RawResource));
            truck.LoadUnloadPause(false);
        }
    }
}
