/*
 * Keeps the corners of a frame in one buffer, which must be filled before runs of it are drawn
 * through the vertex array.
 */
using System.Runtime.CompilerServices;
using Render.Card;

namespace Render.Canvas;

/// <summary>All quads of a frame on the graphics card.</summary>
internal sealed class FlatShape : IDisposable
{
    private readonly Buffer<FlatCorner> corners = new(GlName.ArrayBuffer);
    private readonly VertexArray array;

    /// <summary>
    /// The offsets follow the fields of FlatCorner: 8 bytes of place, 8 of source and 4 of tint, 20
    /// in all.
    /// </summary>
    public FlatShape() => array = new VertexArray(
        corners.Bind,
        Unsafe.SizeOf<FlatCorner>(),
        new Feature(2, GlName.Float, 0),
        new Feature(2, GlName.Float, 8),
        new Feature(4, GlName.UnsignedByte, 16, IsShare: true));

    public void Fill(ReadOnlySpan<FlatCorner> quads) => corners.Fill(quads, changesOften: true);

    public void Draw(int first, int count) => array.Draw(first, count);

    public void Dispose()
    {
        array.Dispose();
        corners.Dispose();
    }
}
