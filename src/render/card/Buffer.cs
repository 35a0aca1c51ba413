namespace Render.Card;

/// <summary>Numbers on the graphics card.</summary>
/// <param name="purpose">What they are: corners, indices or values that shaders read.</param>
internal sealed unsafe class Buffer<T>(uint purpose) : IDisposable
    where T : unmanaged
{
    private readonly uint id = Gl.Make(Gl.GenBuffers);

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

    public void Dispose() => Gl.Delete(Gl.DeleteBuffers, id);
}
