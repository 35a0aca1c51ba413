using System.Numerics;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>Covers its box with one colour, all but a round hole. Taps go through the hole.</summary>
public class InvertMask : Graphic
{
    private const float PaintedSize = 400;

    private static readonly HoleLook Hole = new();

    private PaintedLook? hole;

    /// <summary>The middle of the hole, seen from the middle of the box.</summary>
    public Vector2 HoleCentre { get; set; }

    /// <summary>0 closes the hole.</summary>
    public float HoleRadius { get; set; }

    internal override void Draw(QuadList quads)
    {
        if (HoleRadius > 0 && hole?.IsOfUseIn(quads.Room) != true)
        {
            hole = quads.Room.Get(Painting.Of(Hole, new Vector2(PaintedSize), quads.Scale));
        }

        // Without its round edge the hole would be a square.
        if (HoleRadius <= 0 || hole is not { IsReady: true })
        {
            quads.Add(this, ShownTint, Blend, LowerLeft, ActualSize);
            return;
        }

        // On whole pixels, so that no seam shows between the parts.
        var pixel = 1 / quads.Scale;
        var low = Round(HoleCentre + ActualSize / 2 - new Vector2(HoleRadius), pixel);
        var high = low + Round(new Vector2(2 * HoleRadius), pixel);
        Cover(quads, Vector2.Zero, new Vector2(ActualSize.X, low.Y));
        Cover(quads, new Vector2(0, high.Y), ActualSize);
        Cover(quads, new Vector2(0, low.Y), new Vector2(low.X, high.Y));
        Cover(quads, new Vector2(high.X, low.Y), new Vector2(ActualSize.X, high.Y));
        quads.Add(this, hole, LowerLeft + low, high - low);
    }

    internal override SceneObject? FindTapped(Vector2 canvasPoint) => IsInHole(canvasPoint) ? null : base.FindTapped(canvasPoint);

    private static Vector2 Round(Vector2 point, float pixel) =>
        new(MathF.Round(point.X / pixel) * pixel, MathF.Round(point.Y / pixel) * pixel);

    private void Cover(QuadList quads, Vector2 low, Vector2 high)
    {
        low = Vector2.Clamp(low, Vector2.Zero, ActualSize);
        high = Vector2.Clamp(high, Vector2.Zero, ActualSize);

        if (high.X > low.X && high.Y > low.Y)
        {
            quads.Add(this, ShownTint, Blend, LowerLeft + low, high - low);
        }
    }

    private bool IsInHole(Vector2 canvasPoint) =>
        FromCanvas(canvasPoint) is { } point && Vector2.Distance(point - ActualSize / 2, HoleCentre) < HoleRadius;
}
