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
    private readonly VertexArray array;
    private bool readsPlacings;

    public Shape(ReadOnlySpan<Corner> corners, ReadOnlySpan<int> indices)
    {
        array = new VertexArray(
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

    public Finish Finish { get; init; }

    /// <summary>Draws it once.</summary>
    public void Draw(in MeshPlacing placing) => Draw(placing, 0, TriangleCount);

    /// <summary>Draws some of its triangles.</summary>
    public void Draw(in MeshPlacing placing, int firstTriangle, int triangles)
    {
        array.Use();

        for (var part = 0u; part < PartsOfPlacing; part++)
        {
            if (readsPlacings)
            {
                Gl.DisableVertexAttribArray(FirstOfPlacing + part);
            }

            var value = placing[(int)part];
            Gl.VertexAttrib4f(FirstOfPlacing + part, value.X, value.Y, value.Z, value.W);
        }

        readsPlacings = false;
        Gl.DrawElements(
            GlName.Triangles, triangles * 3, GlName.UnsignedInt, (void*)(nint)(firstTriangle * 3 * sizeof(int)));
    }

    /// <summary>Draws it once for each of some placings.</summary>
    public void Draw(Buffer<MeshPlacing> placings, int first, int count)
    {
        array.Use();
        placings.Bind();
        var size = Unsafe.SizeOf<MeshPlacing>();

        for (var part = 0u; part < PartsOfPlacing; part++)
        {
            var feature = new Feature(4, GlName.Float, (first * size) + ((int)part * size / (int)PartsOfPlacing));
            feature.Arrange(FirstOfPlacing + part, size, timesUsed: 1);
        }

        DrawCopies(count);
    }

    /// <summary>Draws it once for each of some copies that the shader places itself.</summary>
    public void Draw(Copies copies, Shader shader)
    {
        array.Use();
        copies.Bind(shader);
        DrawCopies(copies.Count);
    }

    private void DrawCopies(int count)
    {
        readsPlacings = true;
        Gl.DrawElementsInstanced(GlName.Triangles, indices.Count, GlName.UnsignedInt, null, count);
    }

    public void Dispose()
    {
        array.Dispose();
        corners.Dispose();
        indices.Dispose();
    }
}
