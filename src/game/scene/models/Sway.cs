using System.Numerics;
using Engine;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>Turns an object to and fro: cranes, pumps, the coin over the exchange.</summary>
/// <param name="axis">What it turns about.</param>
/// <param name="angle">Degrees to either side.</param>
/// <param name="period">Seconds until it is back.</param>
internal sealed class Sway(Vector3 axis, float angle, float period) : Component, IUpdate
{
    private Quaternion middle;

    public void Update()
    {
        var share = MathF.Sin((float)(Host.Current.Clock.Time % period) / period * MathF.Tau);
        var turn = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(angle * share));
        SceneObject.Rotation = middle * turn;
    }

    protected override void Wake() => middle = SceneObject.Rotation;
}
