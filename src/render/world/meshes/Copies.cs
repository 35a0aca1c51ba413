using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>What tells the copies of a mesh apart. It is handed to the graphics card only when it changes.</summary>
internal sealed class Copies : IDisposable
{
    private readonly Dictionary<string, Buffer<Vector4>> buffers = [];
    private int version = -1;

    public int Count { get; private set; }

    public void Refresh(Material material)
    {
        if (version == material.Version)
        {
            return;
        }

        version = material.Version;

        foreach (var (name, values) in material.Buffers)
        {
            if (!buffers.TryGetValue(name, out var buffer))
            {
                buffer = new Buffer<Vector4>(GlName.ArrayBuffer);
                buffers[name] = buffer;
            }

            buffer.Fill(values);
            Count = values.Length;
        }
    }

    /// <summary>Lets a shader read each buffer under its name.</summary>
    public void Bind(Shader shader)
    {
        foreach (var (name, buffer) in buffers)
        {
            if (shader.NumberOf(name) is >= 0 and var number)
            {
                buffer.Bind();
                new Feature(4, GlName.Float, 0).Arrange((uint)number, Unsafe.SizeOf<Vector4>(), timesUsed: 1);
            }
        }
    }

    public void Dispose()
    {
        foreach (var buffer in buffers.Values)
        {
            buffer.Dispose();
        }
    }
}
