using System.Runtime.InteropServices;

namespace Render.Card;

/// <summary>Who draws.</summary>
internal static unsafe class Driver
{
    private static readonly string[] SoftwareNames = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Software"];

    public static string Name => Marshal.PtrToStringUTF8((nint)Gl.GetString(GlName.Renderer)) ?? "";

    /// <summary>Whether the processor has to do the work of a graphics card.</summary>
    public static bool IsSoftware =>
        SoftwareNames.Any(name => Name.Contains(name, StringComparison.OrdinalIgnoreCase));
}
