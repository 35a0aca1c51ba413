using System.Numerics;
using System.Runtime.InteropServices;
using Engine;

namespace Render.World;

/// <summary>Where and in which tint a mesh is drawn once.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct MeshPlacing(in Matrix4x4 matrix, Colour tint)
{
    private readonly Vector4 x = new(matrix.M11, matrix.M21, matrix.M31, matrix.M41);
    private readonly Vector4 y = new(matrix.M12, matrix.M22, matrix.M32, matrix.M42);
    private readonly Vector4 z = new(matrix.M13, matrix.M23, matrix.M33, matrix.M43);
    private readonly Vector4 tint = new(tint.Red, tint.Green, tint.Blue, tint.Alpha);

    /// <summary>For shapes whose corners are where they belong in the world.</summary>
    public static MeshPlacing Origin { get; } = new(Matrix4x4.Identity, Colour.White);

    /// <summary>Its parts in the order in which shaders number them.</summary>
    public Vector4 this[int part] => part switch { 0 => x, 1 => y, 2 => z, _ => tint };
}
