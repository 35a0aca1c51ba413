using System.Numerics;
using Engine;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>Turns an object without end: rotors, fans.</summary>
/// <param name="axis">What it turns about.</param>
/// <param name="speed">Degrees in a second.</param>
internal sealed class Spin(Vector3 axis, float speed) : Component, IUpdate
{
    public void Update()
    {
        var angle = Host.Current.Clock.Time * speed % 360;
        SceneObject.Rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians((float)angle));
    }
}
