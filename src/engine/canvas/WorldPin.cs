using System.Numerics;
using Engine.Picture;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>
/// Keeps what lies in it over a place of the world. It faces the player and keeps its size, however near the camera is.
/// </summary>
public sealed class WorldPin : Element
{
    public WorldPin() => Add(new Follower(this));

    /// <summary>The thing over which it stays; without one the spot is a place of the world.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Where it stays, seen from the target.</summary>
    public Vector3 Spot
    {
        get;
        set
        {
            field = value;
            Follow();
        }
    }

    /// <summary>How far beside that place it stays, in units of the canvas.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>The thing of the world over which a part of the canvas stays, if it lies in a pin that has one.</summary>
    public static SceneObject? FindTarget(SceneObject part) => part.GetAbove<WorldPin>()?.Target;

    private void Follow()
    {
        if (Camera.Main is { } camera)
        {
            var place = Target == null ? Spot : Vector3.Transform(Spot, Target.WorldMatrix);
            WorldPosition = new Vector3(Host.Current.Canvas.FromWorld(place, camera) + Shift, 0);
        }
    }

    private sealed class Follower(WorldPin pin) : Component, ILateUpdate
    {
        /// <summary>Whoever points at it finds it in its place.</summary>
        public UpdateOrder Order => UpdateOrder.Camera;

        public void LateUpdate() => pin.Follow();

        protected override void SwitchedOn() => pin.Follow();
    }
}
