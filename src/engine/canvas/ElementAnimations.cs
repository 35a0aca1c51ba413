/*
 * Offers ready-made animations for single properties of elements, each handing Animate a name, a
 * way to read the property, a way to write it and the target.
 */
using System.Numerics;
using Engine.Motion;

namespace Engine.Canvas;

/// <summary>What can be animated on the canvas.</summary>
public static class ElementAnimations
{
    public static ValueAnimation<Vector2> AnimateOffset(this Element moved, Vector2 to) =>
        moved.Animate("position", () => moved.Offset, offset => moved.Offset = offset, to);

    public static ValueAnimation<Vector2> AnimateSize(this Element resized, Vector2 to) =>
        resized.Animate("size", () => resized.Size, size => resized.Size = size, to);

    public static ValueAnimation<float> AnimateAlpha(this Element faded, float to) =>
        faded.Animate("alpha", () => faded.Alpha, alpha => faded.Alpha = alpha, to);

    /// <summary>
    /// Moves Tint alone; StateTint is still multiplied in, so a control can show its state
    /// meanwhile.
    /// </summary>
    public static ValueAnimation<Colour> AnimateTint(this Graphic tinted, Colour to) =>
        tinted.Animate("tint", () => tinted.Tint, tint => tinted.Tint = tint, to);

    /// <summary>
    /// The target is a share, not a distance.
    /// </summary>
    public static ValueAnimation<float> AnimateScrolled(this ScrollView scrolled, float to) =>
        scrolled.Animate("scrolled", () => scrolled.Scrolled, share => scrolled.Scrolled = share, to);
}
