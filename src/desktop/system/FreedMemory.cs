using System.Runtime.InteropServices;

namespace Shaftwell.Desktop;

/// <summary>
/// Gives the system back what graphics libraries free. On Linux the C library would keep tens of megabytes of it for them.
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

    /// <summary>Looks through all that is free, which takes some milliseconds.</summary>
    public static void ReturnAll()
    {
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
