using Engine.Log;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>All animations of one game.</summary>
public sealed class AnimationRunner
{
    private readonly Host host;
    private readonly List<Animation> running = [];
    private readonly Dictionary<(object Target, string Value), ValueAnimation> claims = [];

    internal AnimationRunner(Host host) => this.host = host;

    /// <summary>Whether anything moves it, or was started by it, and is not over.</summary>
    public bool Has(IDestroyable target) => running.Exists(animation => !animation.IsOver && animation.Target == target);

    /// <summary>Ends all that move it, or were started by it.</summary>
    /// <param name="target">What they move, or who started them.</param>
    /// <param name="complete">Whether they first go to their ends and call back.</param>
    public void Stop(IDestroyable target, bool complete)
    {
        for (var i = running.Count - 1; i >= 0; i--)
        {
            if (running[i].Target != target)
            {
                continue;
            }

            if (complete)
            {
                running[i].Complete();
            }
            else
            {
                running[i].Stop();
            }
        }
    }

    /// <summary>Lets an animation run by itself from the next frame on.</summary>
    internal T Start<T>(T animation)
        where T : Animation
    {
        animation.StartFrame = host.Clock.Frame;
        running.Add(animation);
        return animation;
    }

    /// <summary>Leaves an animation to a sequence, which moves it on from now on.</summary>
    internal void Leave(Animation part) => running.Remove(part);

    internal void Claim(ValueAnimation animation)
    {
        if (animation.Target == null)
        {
            return;
        }

        var key = (animation.Target, animation.Value);

        if (claims.TryGetValue(key, out var earlier) && earlier != animation)
        {
            earlier.Overtake();
        }

        claims[key] = animation;
    }

    internal void Release(ValueAnimation animation)
    {
        if (animation.Target != null && claims.GetValueOrDefault((animation.Target, animation.Value)) == animation)
        {
            claims.Remove((animation.Target, animation.Value));
        }
    }

    internal void StepFrame()
    {
        Step(AnimationClock.Scaled, host.Clock.Delta);
        Step(AnimationClock.Unscaled, host.Clock.UnscaledDelta);
        SmoothFixed();
        running.RemoveAll(static animation => animation.IsOver);
    }

    internal void StepFixed() => Step(AnimationClock.Fixed, Time.Clock.FixedStep);

    private void Step(AnimationClock clock, double seconds)
    {
        // Those that start meanwhile wait for the next time.
        var count = running.Count;

        for (var i = 0; i < Math.Min(count, running.Count); i++)
        {
            var animation = running[i];

            if (animation.Clock != clock)
            {
                continue;
            }

            if (animation.IsTargetGone)
            {
                animation.Stop();
            }

            if (!animation.IsPlaying || HasToWait(animation))
            {
                continue;
            }

            try
            {
                animation.Advance(seconds * animation.Speed);
            }
            catch (Exception exception)
            {
                Journal.Error($"An animation of {animation.Target?.ToString() ?? "nobody"} failed", exception);
                animation.Stop();
            }
        }
    }

    /// <summary>Frames fall between fixed steps: things that move in these are shown where they will soon be.</summary>
    private void SmoothFixed()
    {
        var ahead = host.Clock.Time - host.Clock.FixedTime;

        if (ahead < Time.Clock.Tolerance)
        {
            return;
        }

        foreach (var animation in running)
        {
            if (animation is { Clock: AnimationClock.Fixed, IsPlaying: true, IsTargetGone: false, Time: >= 0 })
            {
                animation.Foresee(ahead * animation.Speed);
            }
        }
    }

    /// <summary>What begins within a frame is seen at its beginning for that frame.</summary>
    private bool HasToWait(Animation animation) =>
        (animation.Clock != AnimationClock.Fixed && animation.StartFrame == host.Clock.Frame)
        || (animation.Target is Component part ? part.SceneObject : animation.Target) is IHoldsAnimations
        {
            HoldsAnimations: true,
        };
}
