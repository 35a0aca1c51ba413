using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>Leads ladles round and round, all of them equally far apart.</summary>
/// <param name="ladles">What goes round.</param>
/// <param name="way">A closed way across the z axis, as the object of the ladles sees it.</param>
internal sealed class FeedTapeAnimator(IReadOnlyList<SceneObject> ladles, Track way) : Component, IUpdate
{
    private float offset;

    /// <summary>In units a second; at 0 they stand still.</summary>
    public float MovingSpeed { get; set; }

    public void Update()
    {
        if (MovingSpeed > 0)
        {
            offset = (offset + (MovingSpeed * Host.Current.Clock.Delta)) % way.Length;
            Place();
        }
    }

    protected override void Wake() => Place();

    private void Place()
    {
        for (var i = 0; i < ladles.Count; i++)
        {
            var distance = offset + (i * way.Length / ladles.Count);
            var direction = way.DirectionAt(distance);
            ladles[i].Position = way.PositionAt(distance);
            ladles[i].Rotation =
                Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(direction.Y, direction.X));
        }
    }
}
