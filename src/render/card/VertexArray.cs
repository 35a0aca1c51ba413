namespace Render.Card;

/// <summary>Where the corners of a shape have their features.</summary>
internal sealed unsafe class VertexArray : IDisposable
{
    private readonly uint id = Gl.Make(Gl.GenVertexArrays);

    /// <summary>For shapes whose corners the shader makes up.</summary>
    public VertexArray()
        : this(static () => { }, 0)
    {
    }

    /// <param name="bind">Binds the buffers from which the features are read.</param>
    /// <param name="size">Bytes of a corner.</param>
    /// <param name="features">In the order in which shaders number them.</param>
    public VertexArray(Action bind, int size, params ReadOnlySpan<Feature> features)
    {
        Use();
        bind();

        for (var i = 0; i < features.Length; i++)
        {
            features[i].Arrange((uint)i, size);
        }
    }

    public void Use() => Gl.BindVertexArray(id);

    public void Draw(int first, int count)
    {
        Use();
        Gl.DrawArrays(GlName.Triangles, first, count);
    }

    public void Dispose() => Gl.Delete(Gl.DeleteVertexArrays, id);
}

/// <summary>Something that a corner has.</summary>
/// <param name="Count">How many numbers.</param>
/// <param name="Numbers">Their kind.</param>
/// <param name="Start">The byte at which they begin.</param>
/// <param name="IsShare">Whether whole numbers stand for shares of 1.</param>
internal readonly record struct Feature(int Count, uint Numbers, int Start, bool IsShare = false)
{
    public unsafe void Arrange(uint place, int size, uint timesUsed = 0)
    {
        Gl.EnableVertexAttribArray(place);
        Gl.VertexAttribDivisor(place, timesUsed);
        Gl.VertexAttribPointer(place, Count, Numbers, IsShare ? (byte)1 : (byte)0, size, (void*)(nint)Start);
    }
}
