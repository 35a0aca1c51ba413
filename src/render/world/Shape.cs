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
    private uint arrangement;

    public Shape(ReadOnlySpan<Corner> corners, ReadOnlySpan<int> indices)
    {
        uint made;
        Gl.GenVertexArrays(1, &made);
        arrangement = made;
        Gl.BindVertexArray(arrangement);
        this.corners.Fill(corners);
        this.indices.Fill(indices);
        Arrange(0, 3, GlName.Float, false, 0);
        Arrange(1, 3, GlName.Byte, true, 12);
        Arrange(2, 4, GlName.UnsignedByte, true, 16);
        Arrange(3, 2, GlName.UnsignedByte, false, 20);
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
        Gl.BindVertexArray(arrangement);
        Gl.DrawElements(
            GlName.Triangles, triangles * 3, GlName.UnsignedInt, (void*)(nint)(firstTriangle * 3 * sizeof(int)));
    }

    /// <summary>Draws it once for each of some placings.</summary>
    public void Draw(Buffer<Placing> placings, int first, int count)
    {
        Gl.BindVertexArray(arrangement);
        placings.Bind();

        for (var part = 0u; part < PartsOfPlacing; part++)
        {
            var place = first * Unsafe.SizeOf<Placing>() + (int)part * 16;
            Gl.EnableVertexAttribArray(FirstOfPlacing + part);
            Gl.VertexAttribDivisor(FirstOfPlacing + part, 1);
            Gl.VertexAttribPointer(
                FirstOfPlacing + part, 4, GlName.Float, 0, Unsafe.SizeOf<Placing>(), (void*)(nint)place);
        }

        Gl.DrawElementsInstanced(GlName.Triangles, indices.Count, GlName.UnsignedInt, null, count);
    }

    public void Dispose()
    {
        fixed (uint* gone = &arrangement)
        {
            Gl.DeleteVertexArrays(1, gone);
        }

        corners.Dispose();
        indices.Dispose();
    }

    private static void Arrange(uint place, int count, uint numbers, bool asShares, int start)
    {
        Gl.EnableVertexAttribArray(place);
        Gl.VertexAttribPointer(
            place, count, numbers, asShares ? (byte)1 : (byte)0, Unsafe.SizeOf<Corner>(), (void*)(nint)start);
    }
}
