using System.Numerics;
using Engine.Scene;

namespace Engine.Picture;

/// <summary>
/// Small things that an object leaves behind and that soon vanish: smoke, dust, sparks. Each swells up quickly and then
/// shrinks to nothing.
/// </summary>
public sealed class Particles : Component, IUpdate
{
    private const float SwellingShare = 0.2f;

    private readonly SceneObject air = new("Particles");
    private readonly List<Particle> particles = [];
    private float untilNext;

    public required Mesh Mesh { get; init; }

    public Colour Tint { get; init; } = Colour.White;

    /// <summary>How many come in a second while it plays.</summary>
    public float Rate { get; init; } = 5;

    /// <summary>How long each one lasts, in seconds.</summary>
    public float Life { get; init; } = 1;

    /// <summary>How large it gets.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Where it flies, as seen from the object, in units a second.</summary>
    public Vector3 Velocity { get; init; } = Vector3.UnitY;

    /// <summary>How much each one may differ from that in each direction.</summary>
    public float Spread { get; init; } = 0.3f;

    /// <summary>Whether new ones come.</summary>
    public bool IsPlaying { get; private set; }

    public void Play()
    {
        if (!IsPlaying)
        {
            IsPlaying = true;
            untilNext = 0;
        }
    }

    /// <summary>Lets no new ones come; those in the air last as long as they would.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Lets several go at once.</summary>
    public void Burst(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Emit();
        }
    }

    public void Update()
    {
        var delta = Host.Current.Clock.Delta;

        foreach (var particle in particles)
        {
            particle.Fly(delta, Life, Size);
        }

        if (!IsPlaying)
        {
            return;
        }

        for (untilNext -= delta; untilNext <= 0; untilNext += 1 / Rate)
        {
            Emit();
        }
    }

    protected override void Wake() => SceneObject.Scene!.Add(air);

    protected override void SwitchedOn() => air.Active = true;

    protected override void SwitchedOff() => air.Active = false;

    protected override void Destroyed() => air.Destroy();

    private void Emit()
    {
        var random = Host.Current.Random;
        var velocity = Vector3.Transform(Velocity, SceneObject.WorldRotation)
            + Spread * (2 * new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) - Vector3.One);
        Spare().Begin(SceneObject.WorldPosition, velocity);
    }

    private Particle Spare()
    {
        foreach (var particle in particles)
        {
            if (!particle.Active)
            {
                return particle;
            }
        }

        var added = new Particle { new Model { Mesh = Mesh, Tint = Tint, CastsShadow = false } };
        particles.Add(added);
        air.Add(added);
        return added;
    }

    private sealed class Particle : SceneObject
    {
        private Vector3 velocity;
        private float age;

        public void Begin(Vector3 position, Vector3 newVelocity)
        {
            velocity = newVelocity;
            age = 0;
            Position = position;
            Scale = Vector3.Zero;
            Active = true;
        }

        public void Fly(float seconds, float life, float size)
        {
            if (!Active)
            {
                return;
            }

            age += seconds;
            var share = age / life;
            var fading = Math.Max(0, (share - SwellingShare) / (1 - SwellingShare));
            Active = share < 1;
            Position += velocity * seconds;
            Scale = new Vector3(size * Math.Min(share / SwellingShare, 1 - fading * fading));
        }
    }
}
