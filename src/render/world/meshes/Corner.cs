using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using Engine.Picture;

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
        normal = Signed(vertex.Normal.X) | Signed(vertex.Normal.Y) << 8 | Signed(vertex.Normal.Z) << 16;
        colour = Pack(vertex.Colour);
        surface = (uint)vertex.Surface | Share(vertex.Strength / MostStrength) << 8;
    }

    public static uint Pack(Colour colour) =>
        Share(colour.Red) | Share(colour.Green) << 8 | Share(colour.Blue) << 16 | Share(colour.Alpha) << 24;

    private static uint Share(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    private static uint Signed(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
}
