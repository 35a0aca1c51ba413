using System.Numerics;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>Turns an object by any angle, also several times around; each round goes on from the last one.</summary>
public sealed class Turn : ValueAnimation
{
    private readonly SceneObject turned;
    private readonly Vector3 axis;
    private readonly float degrees;
    private Quaternion from;

    internal Turn(SceneObject turned, Vector3 axis, float degrees)
        : base(turned, SceneObjectAnimations.Rotation)
    {
        this.turned = turned;
        this.axis = Vector3.Normalize(axis);
        this.degrees = degrees;
    }

    protected override void Started()
    {
        base.Started();
        from = turned.Rotation;
    }

    protected override void Show()
    {
        if (!IsOvertaken)
        {
            turned.Rotation = Turned(Ease.At(Share));
        }
    }

    protected override void RoundEnded() => from = Turned(1);

    private Quaternion Turned(float share)
    {
        var angle = float.DegreesToRadians(degrees * share);
        return Quaternion.Normalize(from * Quaternion.CreateFromAxisAngle(axis, angle));
    }
}
