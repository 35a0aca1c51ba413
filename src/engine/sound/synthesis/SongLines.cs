using System.Runtime.InteropServices;

namespace Engine.Sound;

/// <summary>
/// Samples that are only needed while a song is made, silent at first. They are no array because one of this length stays in
/// memory for minutes after its use.
/// </summary>
internal sealed unsafe class SongLines(int length) : IDisposable
{
    private readonly float* samples = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

    public Span<float> Samples => new(samples, length);

    public void Dispose() => NativeMemory.Free(samples);
}
