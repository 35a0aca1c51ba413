using System.Runtime.InteropServices;
using System.Text;

namespace Render.Card;

/// <summary>Finds the calls of the graphics driver, which each system keeps elsewhere.</summary>
internal static unsafe class GlLibrary
{
    private static readonly nint Library = NativeLibrary.Load(
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1");

    /// <summary>Most systems have a call that finds the others; elsewhere the library itself has all of them.</summary>
    private static readonly delegate* unmanaged<byte*, nint> Ask = (delegate* unmanaged<byte*, nint>)(
        OperatingSystem.IsWindows() ? NativeLibrary.GetExport(Library, "wglGetProcAddress")
        : OperatingSystem.IsMacOS() ? 0
        : NativeLibrary.GetExport(Library, "glXGetProcAddressARB"));

    public static nint Find(string call)
    {
        var found = Ask == null ? 0 : AskFor(call);
        return found != 0 || NativeLibrary.TryGetExport(Library, call, out found)
            ? found
            : throw new NotSupportedException($"The graphics driver lacks {call}.");
    }

    private static nint AskFor(string call)
    {
        fixed (byte* name = Encoding.ASCII.GetBytes(call + '\0'))
        {
            return Ask(name);
        }
    }
}
