namespace Engine.Canvas;

/// <summary>Covers its box with its tint; or puts what lies behind out of focus.</summary>
public class Fill : Graphic
{
    internal override void Draw(QuadList quads) => quads.Add(this, ShownTint, Blend, LowerLeft, ActualSize);
}
