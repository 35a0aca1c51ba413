using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>What a sprite is made of. It never changes and may be painted on several threads at once.</summary>
internal interface ISpriteDrawing
{
    Vector2 Size { get; }

    void Paint(SKCanvas canvas);
}
