using System.Runtime.InteropServices;
using SkiaSharp;

namespace Shaftwell.Desktop;

/// <summary>
/// Gives the system back what nobody needs any more. On Linux the C library would keep tens of megabytes for graphics libraries.
/// </summary>
internal static partial class FreedMemory
{
    /// <summary>What is as large gets a place of its own. Pictures come and go, and would leave holes in the heap.</summary>
    private const int LargeBlock = 256 << 10;

    private const int ThresholdOfPlaces = -3;

    private static readonly bool CanReturn = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _);

    /// <summary>Large blocks go back as soon as they are freed, from now on.</summary>
    public static void ReturnLargeBlocks()
    {
        if (CanReturn)
        {
            _ = mallopt(ThresholdOfPlaces, LargeBlock);
        }
    }

    /// <summary>Clears up after something that has left much, such as loading or a song.</summary>
    /// <param name="mayHalt">Whether the game may stand still for it. Then it is thorough.</param>
    public static void SweepOut(bool mayHalt)
    {
        if (!mayHalt)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            return;
        }

        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SKGraphics.PurgeResourceCache();

        if (CanReturn)
        {
            _ = malloc_trim(0);
        }
    }

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int rule, int value);

    [LibraryImport("libc.so.6")]
    private static partial int malloc_trim(nuint kept);
}
