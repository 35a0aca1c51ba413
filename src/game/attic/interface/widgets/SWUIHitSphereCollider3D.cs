using Engine.Contacts;
using Engine.Picture;
using Shaftwell.Cameras;
using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Keeps a ball in the world large enough for a finger, however far away the camera is.</summary>
public sealed class SWUIHitSphereCollider3D : Component
{
    private SceneObject? debugShape;

    /// <summary>How large it is when that is enough.</summary>
    public required float Radius { get; init; }

    /// <summary>How much of what is missing to a finger's size is added, from 0 to 1.</summary>
    public float AdaptInfluence { get; init; } = 1;

    private static SWUISettings Settings => SWUISettings.Def;

    public void Validate()
    {
        if (SceneObject.Get<SphereCollider>() is not { } collider || Camera.Main is not { } camera)
        {
            return;
        }

        // The least size is that of the radius, so that both sides of a fingertip find something.
        var unitsPerCm = Settings.HitSizeAdaptSettings.GetUnitsPerCm(camera);
        var missing = 2 * Settings.HitSizeAdaptSettings.GetExpansion(Radius, unitsPerCm);
        collider.Radius = Radius + (missing * AdaptInfluence);
        debugShape?.Scale = new Vector3(collider.Radius);
    }

    protected override void SwitchedOn()
    {
        CameraMobilePinchZoom.FinishZoom.Add(Validate);
        Settings.OnDebugDrawChanged.Add(OnDebugDrawChanged);
        OnDebugDrawChanged();
        Validate();
    }

    protected override void SwitchedOff()
    {
        CameraMobilePinchZoom.FinishZoom.Remove(Validate);
        Settings.OnDebugDrawChanged.Remove(OnDebugDrawChanged);
    }

    private void OnDebugDrawChanged()
    {
        if (Settings.DebugDraw && debugShape == null)
        {
            CreateDebugShape();
            Validate();
        }

        debugShape?.Active = Settings.DebugDraw;
    }

    private void CreateDebugShape()
    {
        var ball = new Model { Mesh = SharedMesh.Of(static mesh => mesh.Ball(1, 0x00FF00, 13, 7)), CastsShadow = false };
        debugShape = new SceneObject("Hit Shape") { ball };
        SceneObject.Add(debugShape);
    }
}
