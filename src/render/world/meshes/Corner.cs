using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>A vertex as the graphics card takes it: 24 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct Corner
{
    /// <summary>The strongest glow that fits.</summary>
    private const float MostStrength = 2;

    private readonly Vector3 position;
    private readonly uint normal;
    private readonly uint colour;
    private readonly uint surface;

    public Corner(in Vertex vertex)
    {
        position = vertex.Position;
        normal = Packed.Signed(vertex.Normal.X) | Packed.Signed(vertex.Normal.Y) << 8 | Packed.Signed(vertex.Normal.Z) << 16;
        colour = Packed.Of(vertex.Colour);
        surface = (uint)vertex.Surface | Packed.Share(vertex.Strength / MostStrength) << 8;
    }
}
