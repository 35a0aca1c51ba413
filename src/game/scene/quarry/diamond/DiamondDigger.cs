using System.Text.Json.Serialization;
using Shaftwell.Core;
using Wicker.Views;

namespace Shaftwell.Scene;

/// <summary>Drives the digger over the layers, and keeps how far it has come.</summary>
public sealed class DiamondDigger : Saveable
{
    private const float SpeedBase = 1.5f;

    /// <summary>How far behind it chunks fall.</summary>
    private const float DropDistance = 3.1f;

    private static readonly IReadOnlyList<DiamondDiggerPath> DigRoutes = DiamondMineDigRoutes.All;

    private SaveData saveData = new();
    private List<ConstantGObjectRotator> rotors = [];

    public required IndependentDrawController DrawController { get; init; }

    public DiamondDiggerPathFollower RouteFollower => field ??= new DiamondDiggerPathFollower(SceneObject, SpeedBase);

    /// <summary>Where a chunk drops off now.</summary>
    public Vector3 SpawnChunkLocation => SceneObject.WorldPosition - (DropDistance * SceneObject.WorldForward);

    /// <summary>Where the last chunk of its layer has dropped off, if there was one. By now there is room for the bulldozer.</summary>
    public Vector3? LatestDrop
    {
        get
        {
            var (route, way) = (RouteFollower.PathCurrent!, RouteFollower.TimePositionTimeScalesIndependent);
            var track = route.Track;
            var point = route.WayPointIndexesForRockChunks.LastOrDefault(point => track.DistanceOf(point) <= way);
            return point > 0 ? track.PositionAt(track.DistanceOf(point) - DropDistance) : null;
        }
    }

    /// <summary>Goes on where the player left it.</summary>
    public void Initialize(int layer)
    {
        rotors = SceneObject.GetAllBelow<ConstantGObjectRotator>();
        GoTo(layer, saveData.TweenFollowerTimePosition, saveData.IsPlaying);
        SetRotorActive(!HaveSavings || saveData.IsRotorActive);
    }

    public void DigNextLayer(int layer)
    {
        RouteFollower.RebakePath(DigRoutes[layer], 0, true);
        SetRotorActive(true);
        OnSave();
    }

    /// <summary>Lets the cutter mill, or run down.</summary>
    public void SetRotorActive(bool isActive)
    {
        rotors.ForEach(rotor => rotor.IsOn = isActive);
        DrawController.IsDigging = isActive;
        saveData.IsRotorActive = isActive;
    }

    protected override void OnLoadSavings() => Load(ref saveData);

    protected override void OnSave()
    {
        // Until the game has started the record is all that is known.
        if (RouteFollower.PathCurrent == null)
        {
            return;
        }

        saveData.IsPlaying = RouteFollower.IsPlaying;
        saveData.TweenFollowerTimePosition = RouteFollower.TimePositionTimeScalesIndependent;
        Save(saveData);
    }

    /// <summary>
    /// Puts it on the route of a layer, with the ground cleared behind it: the map of the layer may be older, and what
    /// stands there would stand for good.
    /// </summary>
    /// <param name="layer">The layer that is dug.</param>
    /// <param name="distance">How far it has come.</param>
    /// <param name="isPlaying">Whether it drives on.</param>
    public void GoTo(int layer, float distance, bool isPlaying = true)
    {
        const float step = 0.4f;
        var route = DigRoutes[layer];
        var track = route.Track;
        distance = Math.Clamp(distance, 0, track.Length);
        RouteFollower.RebakePath(route, distance, isPlaying);

        for (var way = 0f; way < distance; way += step)
        {
            DrawController.Dig(track.PositionAt(way) + (PitPlan.CutReach * track.DirectionAt(way)));
        }
    }

    public sealed class SaveData
    {
        [JsonPropertyName("isPlaying")]
        public bool IsPlaying { get; set; } = true;

        [JsonPropertyName("tweenFollowerTimePosition")]
        public float TweenFollowerTimePosition { get; set; }

        public bool IsRotorActive { get; set; }
    }
}
