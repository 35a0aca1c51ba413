using System.Numerics;
using Engine.Meshes;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Scene;

namespace Shaftwell.Returning;

/// <summary>Light around the helipad: somebody waits there for the player.</summary>
public sealed class HelipadHighlightFXView : SceneObject
{
    private const double Duration = 0.5;
    private const double PulseDuration = 0.8;
    private const float PulseSize = 1.05f;

    private readonly SceneObject glow = new Part("Glow", SharedMesh.Of(DrawGlow), castsShadow: false);
    private readonly Particles fx = Clouds.Glimmer();

    public HelipadHighlightFXView()
        : base("Highlight")
    {
        Add(glow);
        Add(fx);
        Active = false;
    }

    public void Play()
    {
        Active = true;
        fx.IsPlaying = true;
        glow.Scale = Vector3.Zero;
        glow.AnimateScale(1).Over(Duration).With(Ease.OutBack).Then(
            () => glow.AnimateScale(PulseSize).Over(PulseDuration).With(Ease.InOutQuad).BackAndForth());
    }

    public void Stop()
    {
        fx.IsPlaying = false;
        glow.AnimateScale(0).Over(Duration).With(Ease.InBack).Then(() => Active = false);
    }

    private static void DrawGlow(MeshBuilder mesh) => mesh.Lathe(
        [(5.9f, 0), (6.35f, 0), (6.35f, 0.12f), (5.9f, 0.12f), (5.9f, 0)], new Ink(0xFFD24A, Surface.Glow, 1.1f), 40);
}
