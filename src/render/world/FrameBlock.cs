using Render.Card;

namespace Render.World;

/// <summary>Hands a frame's description to the shaders.</summary>
internal sealed class FrameBlock : IDisposable
{
    public const uint Slot = 0;

    private readonly Buffer<Frame> buffer = new(GlName.UniformBuffer);

    public Frame Frame;

    /// <summary>All shaders see the frame as it is now.</summary>
    public void Use()
    {
        buffer.Fill(new ReadOnlySpan<Frame>(in Frame), changesOften: true);
        buffer.BindBlock(Slot);
    }

    public void Dispose() => buffer.Dispose();
}
