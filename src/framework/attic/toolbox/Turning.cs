using System.Numerics;
using Engine;
using Engine.Picture;
using Engine.Scene;

namespace Wicker.Toolbox;

// Things that go round and round. Whatever has to come to rest is a ConstantGObjectRotator.

/// <summary>Turns its object steadily about its own axes.</summary>
public sealed class RotationScript : Component, IUpdate
{
    /// <summary>Degrees a second about each axis.</summary>
    public Vector3 RotationDirection { get; init; } = new(20, 15, 10);

    public void Update() => Turn(SceneObject, RotationDirection * Host.Current.Clock.Delta);

    internal static void Turn(SceneObject turned, Vector3 degrees)
    {
        var angles = degrees * (MathF.PI / 180);
        turned.Rotation = Quaternion.Normalize(
            turned.Rotation * Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z));
    }
}

/// <summary>How several propellers turn.</summary>
/// <param name="RotationSpeed">Degrees at each turn.</param>
/// <param name="FrameUpdateRate">Turns in each so many frames, to spare the others.</param>
public sealed record PropellerSettings(float RotationSpeed = 10, int FrameUpdateRate = 1);

/// <summary>Turns its object in steps as long as somebody can see it.</summary>
public sealed class TransformRotator : Component, IUpdate
{
    public PropellerSettings Settings { get; init; } = new();

    /// <summary>The axis about which it turns; backwards if it is negative.</summary>
    public Vector3 Axis { get; init; } = Vector3.UnitY;

    public void Update()
    {
        if (Host.Current.Clock.Frame % Settings.FrameUpdateRate == 0
            && SceneObject.GetAllBelow<Model>().Exists(static model => model.IsSeen))
        {
            RotationScript.Turn(SceneObject, Axis * Settings.RotationSpeed);
        }
    }
}
