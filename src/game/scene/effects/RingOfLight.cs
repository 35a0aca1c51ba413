using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A golden ring on the ground that swells and glimmers around something good.</summary>
public class RingOfLight : SceneObject
{
    private const float Width = 0.45f;

    /// <summary>It is seen all around, also where it crosses a lawn or the foundation of a house.</summary>
    private const float Height = 0.5f;

    private const double Duration = 0.5;
    private const double PulseDuration = 0.8;
    private const float PulseSize = 1.05f;

    private readonly SceneObject glow;
    private readonly Particles fx;

    /// <param name="name">Finds it in the scene.</param>
    /// <param name="radius">From its middle to its inner edge.</param>
    public RingOfLight(string name, float radius)
        : base(name)
    {
        glow = new Part("Glow", SharedMesh.Of(DrawGlow, radius), castsShadow: false);
        fx = Clouds.Glimmer(radius);
        Add(glow);
        Add(fx);
        Active = false;
    }

    /// <summary>Lets one shine around a thing for some seconds.</summary>
    public static void Shine(SceneObject thing, float radius, double seconds)
    {
        var ring = new RingOfLight("Halo", radius);
        thing.Add(ring);
        ring.Play();
        ring.Sequence().Wait(seconds).Then(ring.Stop).Wait(Duration).Then(ring.Destroy);
    }

    /// <summary>Lets it appear, or go.</summary>
    /// <param name="isGood">Whether there is something good in it now.</param>
    public void Show(bool isGood)
    {
        if (isGood)
        {
            Play();
        }
        else
        {
            Stop();
        }
    }

    public void Play()
    {
        Active = true;
        fx.IsPlaying = true;
        glow.Scale = default;
        glow.AnimateScale(1).Over(Duration).With(Ease.OutBack).Then(
            () => glow.AnimateScale(PulseSize).Over(PulseDuration).With(Ease.InOutQuad).BackAndForth());
    }

    public void Stop()
    {
        fx.IsPlaying = false;
        glow.AnimateScale(0).Over(Duration).With(Ease.InBack).Then(() => Active = false);
    }

    private static void DrawGlow(MeshBuilder mesh, float radius) => mesh.Lathe(
        [(radius, 0), (radius + Width, 0), (radius + Width, Height), (radius, Height), (radius, 0)],
        new Ink(0xFFD24A, Surface.Glow, 1.1f),
        40);
}
