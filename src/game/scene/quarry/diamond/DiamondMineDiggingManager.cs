using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Lets the machines of the diamond pit work together. The digger leaves chunks behind, the bulldozer carries one after
/// the other to the pile. The next layer is begun when this one is dug and cleared.
/// </summary>
public sealed class DiamondMineDiggingManager : StartedView, IBaseStats
{
    private bool isUnlocked;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    public required LevelBinder LevelBinder { get; init; }

    public required DiamondDigger DiamondDigger { get; init; }

    public required DiamondBulldozer Bulldozer { get; init; }

    public required DiamondMineRockChunksField RocksChunksField { get; init; }

    /// <summary>A chunk has come to the pile. Raised with whether it was a giant.</summary>
    public Event<bool> BulldozerUnloadedAction { get; } = new();

    /// <summary>After the layers.</summary>
    public RestartOrder RestartOrder => RestartOrder.Excavator;

    private DiamondDiggerPathFollower DiggerRoute => DiamondDigger.RouteFollower;

    private DiamondBulldozerRouteFollower Driver => Bulldozer.RouteFollower;

    private bool HasChunks => RocksChunksField.Chunks.Count > 0;

    public void Restart()
    {
        if (isUnlocked)
        {
            RocksChunksField.Restart();
            Bulldozer.Restart();
            DiamondDigger.DigNextLayer(LevelBinder.CurrentLevel);
        }
    }

    /// <summary>Lets the bulldozer race through the pit. If nothing waits there, it finds one more chunk where the last one was.</summary>
    public void ShowSpeed()
    {
        if (Driver.IsPaused && DiamondDigger.LatestDrop is { } place)
        {
            RocksChunksField.SpawnChunk(place);
        }

        Driver.ShowZeal();
    }

    /// <summary>The mine belongs to the player: the work begins, or goes on where he left it.</summary>
    protected override void InitHandler()
    {
        Follow(EnvironmentModel.Update, _ => ReadUnits());
        ReadUnits();
        RocksChunksField.Initialize();
        Bulldozer.Restart();
        Follow(Driver.ReachedWayPointIndexAction, OnBulldozerReachedWayPointIndex);
        Follow(Driver.ReachedPathEndAction, OnBulldozerReachedPathEnd);
        Follow(RocksChunksField.ChunkAdded, OnChunkAddedToRocksChunksField);
        Follow(DiggerRoute.ReachedWayPointAction, OnDiggerReachedWayPointIndex);
        Follow(DiggerRoute.ReachedPathEndAction, OnDiggerReachedPathEnd);
        DiamondDigger.Initialize(LevelBinder.CurrentLevel);
        OnChunkAddedToRocksChunksField();
        OnBulldozerReachedPathEnd();
        isUnlocked = true;
    }

    private void ReadUnits()
    {
        Driver.MoveSpeed = (float)EnvironmentModel.GetAbility(UpgradeTypes.Diamond_Mine_BulldozerMoveSpeed);
        Bulldozer.LoadUnloadSeconds =
            EnvironmentModel.GetAbility(UpgradeTypes.Diamond_Mine_BulldozerLoadUnloadDuration);
        RocksChunksField.ProbabilityOf2XSizeChunk =
            EnvironmentModel.GetAbility(DiamondMineRockChunksField.UpgradeTypeOf2XChunkSize);
    }

    private void OnDiggerReachedWayPointIndex(int index)
    {
        var route = DiggerRoute.PathCurrent!;

        if (route.WayPointIndexesForRockChunks.Contains(index))
        {
            RocksChunksField.SpawnChunk(DiamondDigger.SpawnChunkLocation);
        }

        if (index == route.WaitForBulldozerWayPointIndex)
        {
            if (!Driver.IsPaused)
            {
                DiggerRoute.Pause();
            }

            DiamondDigger.SetRotorActive(false);
        }
    }

    private void OnDiggerReachedPathEnd()
    {
        if (Driver.IsPaused && !HasChunks)
        {
            LevelBinder.NextLevel();
            DiamondDigger.DigNextLayer(LevelBinder.CurrentLevel);
        }
    }

    private void OnChunkAddedToRocksChunksField()
    {
        if (HasChunks && Driver.IsPaused)
        {
            RecalculateBulldozerRouteForFirstAddedChunk();
        }
    }

    private void RecalculateBulldozerRouteForFirstAddedChunk()
    {
        var chunk = RocksChunksField.Chunks[0].SceneObject.WorldPosition;
        var hillEnd = DiamondBulldozerRouteHillEndPoints.All[LevelBinder.CurrentLevel];
        Bulldozer.BulldozerRoute.RefreshWayPointsPositions(hillEnd, chunk);
        Driver.IsPaused = false;
    }

    private void OnBulldozerReachedWayPointIndex(int reachedWayPointIndex)
    {
        switch ((WayPointsIndexesRoles)reachedWayPointIndex)
        {
            case WayPointsIndexesRoles.LoadRocksToBulldozer:
                Bulldozer.Load(RocksChunksField.DestroyChunkAtIndexZero());
                break;
            case WayPointsIndexesRoles.UnloadRocksFromBulldozer:
                var isGiant = Bulldozer.Has2XSizeCargo;
                Bulldozer.Unload();
                BulldozerUnloadedAction.Raise(isGiant);
                Driver.IsPaused = true;
                OnChunkAddedToRocksChunksField();
                break;
        }
    }

    /// <summary>Lets a digger go on that waited for the last chunk to be carried away.</summary>
    private void OnBulldozerReachedPathEnd()
    {
        if (HasChunks || DiggerRoute.IsPlaying)
        {
            return;
        }

        if (DiggerRoute.IsComplete)
        {
            OnDiggerReachedPathEnd();
        }
        else
        {
            DiggerRoute.Play();
        }
    }
}
