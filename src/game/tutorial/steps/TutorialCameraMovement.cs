using System.Numerics;
using Shaftwell.Cameras;

namespace Shaftwell.Tutorial;

/// <summary>Takes the camera from place to place while a step runs.</summary>
public sealed class TutorialCameraMovement
{
    private CameraMovementByFingerInsideBounds? camera;
    private int currentPoint;

    public List<Point> Points { get; } = [];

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
        if (currentPoint < Points.Count)
        {
            var point = Points[currentPoint++];
            camera?.MoveTo(point.Pos, point.Speed, true);
        }
        else
        {
            Finish();
        }
    }

    /// <summary>A place to look at.</summary>
    /// <param name="TargetId">The tagged thing that lies there.</param>
    /// <param name="Speed">Units a second on the way to it.</param>
    public sealed record Point(string TargetId, float Speed)
    {
        public Vector3 Pos { get; set; }
    }
}
