using Shaftwell.Cameras;
using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>Takes the camera from place to place while a step runs.</summary>
public sealed class TutorialCameraMovement
{
    /// <summary>Seconds to the first place at most: the camera is there before the player has read what he is to see.</summary>
    private const float LongestWay = 0.9f;

    /// <summary>A sign keeps its size while the building below it grows or shrinks.</summary>
    private static readonly Vector2 SignSize = new(120);

    private CameraMovementByFingerInsideBounds? camera;
    private int currentPoint;

    public List<Point> Points { get; } = [];

    /// <summary>The tagged thing that it shows in the end, if any.</summary>
    public string? Aim => Points.LastOrDefault()?.TargetId;

    /// <summary>
    /// Where something of the land will be seen, and how large, when the camera is at its last place and as near as the lesson wants.
    /// </summary>
    public Area Foresee(Area seen)
    {
        if (CameraMovementByFingerInsideBounds.I is not { } moved || CameraMobilePinchZoom.I is not { } zoom)
        {
            return seen;
        }

        var growth = zoom.Size / zoom.SizeInLesson;
        var drift = moved.DriftTo(Points.Count > 0 ? Points[^1].Pos : moved.Spot);
        var sign = Vector2.Min(seen.Size, SignSize);
        return Area.Around(growth * (seen.Centre + drift), sign + (growth * (seen.Size - sign)));
    }

    public void Initialize()
    {
        camera = CameraMovementByFingerInsideBounds.I;
        camera?.OnMoveToFinishedEvent.Add(MoveToNextPoint);
        currentPoint = 0;
        MoveToNextPoint();
    }

    /// <summary>Goes no further. The flight that has begun comes to its end.</summary>
    public void Finish() => camera?.OnMoveToFinishedEvent.Remove(MoveToNextPoint);

    private void MoveToNextPoint()
    {
        if (currentPoint >= Points.Count)
        {
            Finish();
            return;
        }

        var longest = currentPoint == 0 ? LongestWay : float.MaxValue;
        var point = Points[currentPoint++];
        camera?.ShowInMiddle(point.Pos, point.Speed, longest);
    }

    /// <summary>A place to look at.</summary>
    /// <param name="TargetId">The tagged thing that lies there, if any.</param>
    /// <param name="Speed">Units a second on the way to it.</param>
    public sealed record Point(string? TargetId, float Speed)
    {
        /// <summary>What the camera shows in the middle.</summary>
        public Vector3 Pos { get; set; }
    }
}
