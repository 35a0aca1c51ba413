namespace Shaftwell.Scene;

/// <summary>Moves the digger along the route of a layer.</summary>
/// <param name="digger">What it moves.</param>
/// <param name="speed">In units a second.</param>
public sealed class DiamondDiggerPathFollower(SceneObject digger, float speed)
{
    private const float LookAheadValue = 0.012f;

    private TrackMotion? motion;

    public DiamondDiggerPath? PathCurrent { get; private set; }

    /// <summary>Raised with the number of each point of the route; the start is 0.</summary>
    public Event<int> ReachedWayPointAction { get; } = new();

    public Event ReachedPathEndAction { get; } = new();

    public bool IsPlaying => motion?.IsPlaying ?? false;

    public bool IsComplete => motion?.IsOver ?? false;

    /// <summary>How far it has come, in seconds that it takes at a speed of 1.</summary>
    public float TimePositionTimeScalesIndependent => (float)(motion?.Time ?? 0);

    /// <summary>Puts the digger on a route.</summary>
    /// <param name="path">The route.</param>
    /// <param name="timePosition">How far it has come there.</param>
    /// <param name="autoPlay">Whether it drives on, or waits for <see cref="Play"/>.</param>
    public void RebakePath(DiamondDiggerPath path, float timePosition, bool autoPlay)
    {
        motion?.Stop();
        PathCurrent = path;
        motion = digger.Follow(path.Track);
        motion.Then(ReachedPathEndAction.Raise);
        motion.PointReached.Add(ReachedWayPointAction.Raise);
        motion.Speed = speed;
        motion.LookAhead = LookAheadValue;
        motion.TurnsLevel = true;
        motion.JumpTo(timePosition);
        motion.IsPaused = !autoPlay;
    }

    public void Play() => motion?.IsPaused = false;

    public void Pause() => motion?.IsPaused = true;
}
