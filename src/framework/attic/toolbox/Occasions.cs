using Engine.Contacts;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;

namespace Wicker.Toolbox;

// Switch or remove something when its moment has come.

/// <summary>Turns its object towards the player.</summary>
public sealed class LookAtMainCamera : Component, ILateUpdate
{
    public void LateUpdate()
    {
        if (Camera.Main is { } camera)
        {
            SceneObject.WorldRotation = Looking.Along(camera.SceneObject.WorldPosition - SceneObject.WorldPosition);
        }
    }
}

/// <summary>Hides the model of an object that only its maker has to see, such as the box around a trigger.</summary>
public sealed class DisableRendererOnAwake : Component
{
    protected override void Wake()
    {
        if (SceneObject.Get<Model>() is { } model)
        {
            model.Enabled = false;
        }

        Destroy();
    }
}

/// <summary>Removes its object when the last of its particles is gone.</summary>
public sealed class DestroyParticleSystemAfterPlay : Component, ILateUpdate
{
    public void LateUpdate()
    {
        if (SceneObject.Get<Particles>() is not { } particles || (!particles.IsPlaying && particles.Refresh() == 0))
        {
            SceneObject.Destroy();
        }
    }
}

/// <summary>Lets its particles fly from the first time on that something of a kind comes by.</summary>
public sealed class ParticlesTrigger : Component, IContactEnter
{
    public required Particles Particle { get; init; }

    /// <summary>The tag of what it waits for.</summary>
    public required string Tag { get; init; }

    public void ContactEntered(Collider other)
    {
        if (other.SceneObject.Tag == Tag)
        {
            Particle.IsPlaying = true;
        }
    }

    protected override void Start() => Particle.IsPlaying = false;
}

/// <summary>Starts a clip at any point, so that copies don't move in step.</summary>
public sealed class AnimationRandomizer : Component
{
    public required string Clip { get; init; }

    protected override void SwitchedOn() => SceneObject.Get<ClipPlayer>()?.Play(Clip, Engine.Host.Current.Random.NextSingle());
}

/// <summary>Exists only once: a second one takes its whole object along.</summary>
public abstract class SingletonComponent<T> : Component
    where T : SingletonComponent<T>
{
    private static readonly Engine.PerHost<T?> Only = new(static () => null);

    public static T? Instance => Only.Value;

    protected override void Wake()
    {
        if (Instance.IsAlive())
        {
            SceneObject.Destroy();
        }
        else
        {
            Only.Value = (T)this;
        }
    }
}
