namespace Render.Card;

/// <summary>Numbers on the graphics card.</summary>
/// <param name="purpose">What they are: corners, indices or values that shaders read.</param>
internal sealed unsafe class Buffer<T>(uint purpose) : IDisposable
    where T : unmanaged
{
    private uint id = Make();

    public int Count { get; private set; }

    public void Bind() => Gl.BindBuffer(purpose, id);

    /// <summary>Lets shaders read it as the block of that slot.</summary>
    public void BindBlock(uint slot) => Gl.BindBufferBase(purpose, slot, id);

    /// <param name="changesOften">Whether it is filled anew each frame.</param>
    public void Fill(ReadOnlySpan<T> values, bool changesOften = false)
    {
        Bind();

        fixed (T* first = values)
        {
            var use = changesOften ? GlName.StreamDraw : GlName.StaticDraw;
            Gl.BufferData(purpose, values.Length * sizeof(T), first, use);
        }

        Count = values.Length;
    }

    public void Dispose()
    {
        fixed (uint* gone = &id)
        {
            Gl.DeleteBuffers(1, gone);
        }
    }

    private static uint Make()
    {
        uint made;
        Gl.GenBuffers(1, &made);
        return made;
    }
}
