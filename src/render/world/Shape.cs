using System.Runtime.CompilerServices;
using Render.Card;

namespace Render.World;

/// <summary>A mesh on the graphics card.</summary>
internal sealed unsafe class Shape : IDisposable
{
    private const uint FirstOfPlacing = 4;
    private const uint PartsOfPlacing = 4;

    private readonly Buffer<Corner> corners = new(GlName.ArrayBuffer);
    private readonly Buffer<int> indices = new(GlName.ElementArrayBuffer);
    private readonly Arrangement arrangement;

    public Shape(ReadOnlySpan<Corner> corners, ReadOnlySpan<int> indices)
    {
        arrangement = new Arrangement(
            this.corners.Bind,
            Unsafe.SizeOf<Corner>(),
            new Feature(3, GlName.Float, 0),
            new Feature(3, GlName.Byte, 12, IsShare: true),
            new Feature(4, GlName.UnsignedByte, 16, IsShare: true),
            new Feature(2, GlName.UnsignedByte, 20));
        this.corners.Fill(corners);
        this.indices.Fill(indices);
    }

    public int TriangleCount => indices.Count / 3;

    /// <summary>For shapes whose corners are where they belong in the world.</summary>
    public static void PlaceAtOrigin()
    {
        Gl.VertexAttrib4f(FirstOfPlacing, 1, 0, 0, 0);
        Gl.VertexAttrib4f(FirstOfPlacing + 1, 0, 1, 0, 0);
        Gl.VertexAttrib4f(FirstOfPlacing + 2, 0, 0, 1, 0);
        Gl.VertexAttrib4f(FirstOfPlacing + 3, 1, 1, 1, 1);
    }

    /// <summary>Draws some of its triangles at the origin.</summary>
    public void Draw(int firstTriangle, int triangles)
    {
        arrangement.Use();
        Gl.DrawElements(
            GlName.Triangles, triangles * 3, GlName.UnsignedInt, (void*)(nint)(firstTriangle * 3 * sizeof(int)));
    }

    /// <summary>Draws it once for each of some placings.</summary>
    public void Draw(Buffer<Placing> placings, int first, int count)
    {
        arrangement.Use();
        placings.Bind();
        var size = Unsafe.SizeOf<Placing>();

        for (var part = 0u; part < PartsOfPlacing; part++)
        {
            var feature = new Feature(4, GlName.Float, (first * size) + ((int)part * size / (int)PartsOfPlacing));
            feature.Arrange(FirstOfPlacing + part, size, timesUsed: 1);
        }

        Gl.DrawElementsInstanced(GlName.Triangles, indices.Count, GlName.UnsignedInt, null, count);
    }

    public void Dispose()
    {
        arrangement.Dispose();
        corners.Dispose();
        indices.Dispose();
    }
}
