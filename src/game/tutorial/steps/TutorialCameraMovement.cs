using Shaftwell.Cameras;

namespace Shaftwell.Tutorial;

/// <summary>Takes the camera from place to place while a step runs.</summary>
public sealed class TutorialCameraMovement
{
    /// <summary>Seconds to the first place at most: the camera is there before the player has read what he is to see.</summary>
    private const float LongestWay = 0.9f;

    private CameraMovementByFingerInsideBounds? camera;
    private int currentPoint;

    public List<Point> Points { get; } = [];

    /// <summary>The tagged thing that it shows in the end, if any.</summary>
    public string? Aim => Points.LastOrDefault()?.TargetId;

    /// <summary>How far all that stands on the land will have moved on the canvas when the camera is at its last place.</summary>
    public Vector2 Drift => CameraMovementByFingerInsideBounds.I is not { } moved ? Vector2.Zero
        : moved.DriftTo(Points.Count > 0 ? RootAt(Points[^1], moved) : moved.Destination);

    public void Initialize()
    {
        camera = CameraMovementByFingerInsideBounds.I;
        camera?.OnMoveToFinishedEvent.Add(MoveToNextPoint);
        currentPoint = 0;
        MoveToNextPoint();
    }

    /// <summary>Goes no further. The flight that has begun comes to its end.</summary>
    public void Finish() => camera?.OnMoveToFinishedEvent.Remove(MoveToNextPoint);

    private static Vector3 RootAt(Point point, CameraMovementByFingerInsideBounds camera) =>
        point.TargetId == null ? point.Pos : point.Pos + camera.SceneObject.WorldPosition;

    private void MoveToNextPoint()
    {
        if (currentPoint >= Points.Count)
        {
            Finish();
            return;
        }

        var isFirst = currentPoint == 0;
        var point = Points[currentPoint++];

        if (camera != null)
        {
            var root = RootAt(point, camera);
            var way = Vector3.Distance(camera.CameraRoot.WorldPosition, root);
            camera.MoveTo(root, isFirst ? MathF.Max(point.Speed, way / LongestWay) : point.Speed);
        }
    }

    /// <summary>A place to look at.</summary>
    /// <param name="TargetId">The tagged thing that lies there; without one the camera's root goes to the place itself.</param>
    /// <param name="Speed">Units a second on the way to it.</param>
    public sealed record Point(string? TargetId, float Speed)
    {
        public Vector3 Pos { get; set; }
    }
}
