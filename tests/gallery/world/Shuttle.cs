using Engine;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Scene;

namespace Gallery;

/// <summary>Drives a vehicle round its road by the clock alone, with a stop at both ends.</summary>
/// <param name="road">Its road.</param>
/// <param name="stop">Seconds that it stands at each end.</param>
/// <param name="lead">How far ahead in its round it begins, from 0 to 1.</param>
internal sealed class Shuttle(HaulRoad road, float stop, float lead) : Component, IUpdate
{
    /// <summary>Seconds that it loses by braking or setting off.</summary>
    private const float Braking = 0.6f;

    private readonly Track track = new(
        [.. road.Corners.Select(corner => SiteMap.Ground(corner, road.Height + HaulRoad.Thickness))], isClosed: true);

    private readonly float speed = road.Speed * HaulRoad.UnitsPerSpeed;

    /// <summary>Hears in each frame how much of a stop is over, from 0 to 1.</summary>
    public Action<float>? Loading { get; init; }

    /// <inheritdoc cref="Loading"/>
    public Action<float>? Unloading { get; init; }

    /// <summary>How full it is.</summary>
    public Action<float>? Cargo { get; init; }

    public void Update()
    {
        var there = (road.Unload - road.Load + track.Length) % track.Length;
        var back = track.Length - there;
        var round = (2 * stop) + Seconds(there) + Seconds(back);
        var time = (float)((Host.Current.Clock.Time + (lead * round)) % round);

        if (time < stop)
        {
            Show(road.Load, time / stop);
            Loading?.Invoke(time / stop);
        }
        else if ((time -= stop) < Seconds(there))
        {
            Loading?.Invoke(1);
            Show(road.Load + Way(time, there), 1);
        }
        else if ((time -= Seconds(there)) < stop)
        {
            Show(road.Unload, 1 - (time / stop));
            Unloading?.Invoke(time / stop);
        }
        else
        {
            Unloading?.Invoke(1);
            Show(road.Unload + Way(time - stop, back), 0);
        }
    }

    private void Show(float distance, float cargo)
    {
        SceneObject.Position = track.PositionAt(distance);
        SceneObject.Rotation = Looking.Along(track.PositionAt(distance + 1.2f) - track.PositionAt(distance - 1.2f));
        Cargo?.Invoke(cargo);
    }

    private float Seconds(float length) => (length / speed) + Braking;

    private float Way(float time, float length)
    {
        var end = Seconds(length) - time;
        return time < Braking ? speed * time * time / (2 * Braking)
            : end < Braking ? length - (speed * end * end / (2 * Braking))
            : speed * (time - (Braking / 2));
    }
}
