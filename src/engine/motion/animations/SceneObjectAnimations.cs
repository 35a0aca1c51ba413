using System.Numerics;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>What can be animated on any object. Whoever has values of its own adds words like these.</summary>
public static class SceneObjectAnimations
{
    internal const string Rotation = "rotation";

    public static ValueAnimation<Vector3> AnimatePosition(this SceneObject moved, Vector3 to) =>
        moved.Animate("position", () => moved.Position, position => moved.Position = position, to);

    public static ValueAnimation<Vector3> AnimateWorldPosition(this SceneObject moved, Vector3 to) =>
        moved.Animate("position", () => moved.WorldPosition, position => moved.WorldPosition = position, to);

    public static ValueAnimation<Vector3> AnimateScale(this SceneObject scaled, Vector3 to) =>
        scaled.Animate("scale", () => scaled.Scale, scale => scaled.Scale = scale, to);

    public static ValueAnimation<Vector3> AnimateScale(this SceneObject scaled, float to) =>
        scaled.AnimateScale(new Vector3(to));

    /// <summary>Squeezes it flat or lets it stand up again.</summary>
    public static ValueAnimation<float> AnimateHeight(this SceneObject scaled, float to) =>
        scaled.Animate("scale", () => scaled.Scale.Y, height => scaled.Scale = scaled.Scale with { Y = height }, to);

    /// <summary>Tips it forwards or backwards.</summary>
    public static ValueAnimation<float> AnimatePitch(this SceneObject turned, float to) =>
        turned.Animate(Rotation, () => turned.Pitch, pitch => turned.Pitch = pitch, to);

    /// <summary>Lets a picture lean.</summary>
    public static ValueAnimation<float> AnimateRoll(this SceneObject turned, float to) =>
        turned.Animate(Rotation, () => turned.Roll, roll => turned.Roll = roll, to);

    /// <summary>Turns it about one of its own axes, also several times around.</summary>
    public static Turn AnimateTurn(this SceneObject turned, Vector3 axis, float degrees) =>
        Host.Current.Animations.Start(new Turn(turned, axis, degrees));

    /// <summary>Lets it go along a track; at speed 1 it covers this many units a second.</summary>
    public static TrackMotion Follow(this SceneObject follower, Track track, float unitsPerSecond = 1) =>
        Host.Current.Animations.Start(new TrackMotion(follower, track, unitsPerSecond));

    /// <summary>Takes any value of an object to another one.</summary>
    /// <param name="target">Whose value it is; the animation ends with it.</param>
    /// <param name="value">Names the value: a later animation of the same one takes over.</param>
    /// <param name="get">Gives the value from which the animation begins.</param>
    /// <param name="set">Is called with each new value.</param>
    /// <param name="to">The value at the end.</param>
    public static ValueAnimation<T> Animate<T>(this IDestroyable target, string value, Func<T> get, Action<T> set, T to)
        where T : struct => Host.Current.Animations.Start(new ValueAnimation<T>(target, value, get, set, to));

    /// <summary>Begins a row of animations that counts as one.</summary>
    public static Sequence Sequence(this IDestroyable target) => Host.Current.Animations.Start(new Sequence(target));

    /// <summary>Ends every animation of this object.</summary>
    public static void StopAnimations(this IDestroyable target, bool complete = false) =>
        Host.Current.Animations.Stop(target, complete);

    public static bool IsAnimated(this IDestroyable target) => Host.Current.Animations.Has(target);
}
