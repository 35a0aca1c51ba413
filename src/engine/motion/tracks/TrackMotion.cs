using Engine.Events;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>
/// Moves an object along a track at constant speed. Its seconds are those that it takes at speed 1, so a place on the
/// track is also a time, whatever the object's speed of the moment.
/// </summary>
public sealed class TrackMotion : Animation
{
    private readonly SceneObject follower;
    private int nextPoint;

    internal TrackMotion(SceneObject follower, Track track, float unitsPerSecond)
        : base(follower)
    {
        this.follower = follower;
        Track = track;
        Duration = track.Length / unitsPerSecond;
    }

    public Track Track { get; }

    /// <summary>The share of the track's length that it looks ahead to find its direction.</summary>
    public float LookAhead { get; set; }

    /// <summary>Whether it only turns about the vertical axis, as on a road.</summary>
    public bool TurnsLevel { get; set; }

    /// <summary>How far it has come in this round.</summary>
    public float Distance => Share * Track.Length;

    /// <summary>Raised with the number of each point of the track that it comes to.</summary>
    public Event<int> PointReached { get; } = new();

    /// <summary>Goes to a second of the present round; the points between are not reached.</summary>
    public void JumpTo(double second)
    {
        SetTime(second);
        nextPoint = 0;

        while (nextPoint < Track.Points.Count && Track.DistanceOf(nextPoint) < Distance)
        {
            nextPoint++;
        }

        Place(Distance);
    }

    /// <summary>Shows where it will be a little later, for frames between two fixed steps.</summary>
    internal override void Foresee(double seconds) =>
        Place(Math.Min(Distance + (float)(seconds / Duration) * Track.Length, Track.Length));

    protected override void Show()
    {
        Place(Distance);

        while (!IsOver && nextPoint < Track.Points.Count && Track.DistanceOf(nextPoint) <= Distance)
        {
            PointReached.Raise(nextPoint++);
        }
    }

    protected override void RoundEnded() => nextPoint = 0;

    private void Place(float distance)
    {
        var place = Track.PositionAt(distance);
        var direction = LookAhead > 0
            ? Track.PositionAt(distance + LookAhead * Track.Length) - place
            : Track.DirectionAt(distance);

        if (TurnsLevel)
        {
            direction.Y = 0;
        }

        // At the end of an open track nothing lies ahead: it keeps looking where it looked.
        if (direction.LengthSquared() > 1e-6f)
        {
            follower.PutAt(place, Looking.Along(direction));
        }
        else
        {
            follower.WorldPosition = place;
        }
    }
}
