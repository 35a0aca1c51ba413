using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>What tells the copies of a mesh apart. It is handed to the graphics card only when it changes.</summary>
internal sealed class Copies(Material material) : IDisposable
{
    private readonly Shelf<string, Buffer<Vector4>> buffers = new(static _ => new Buffer<Vector4>(GlName.ArrayBuffer));
    private int version = -1;

    public int Count { get; private set; }

    /// <summary>Lets a shader read each buffer of the material under its name.</summary>
    public void Bind(Shader shader)
    {
        var isOld = version != material.Version;
        version = material.Version;

        foreach (var (name, values) in material.Buffers)
        {
            var buffer = buffers.Get(name);

            if (isOld)
            {
                buffer.Fill(values);
                Count = values.Length;
            }

            if (shader.NumberOf(name) is >= 0 and var number)
            {
                buffer.Bind();
                new Feature(4, GlName.Float, 0).Arrange((uint)number, Unsafe.SizeOf<Vector4>(), timesUsed: 1);
            }
        }
    }

    public void Dispose() => buffers.Dispose();
}
