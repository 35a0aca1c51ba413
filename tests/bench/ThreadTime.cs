using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// What the calling thread has worked until now. Where the system counts that, nothing else on the machine changes it.
/// </summary>
internal static partial class ThreadTime
{
    private const int OfThisThread = 3;

    public static double Milliseconds =>
        OperatingSystem.IsLinux() && clock_gettime(OfThisThread, out var time) == 0
            ? (time.Seconds * 1e3) + (time.Nanoseconds / 1e6)
            : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out Time time);

    private readonly record struct Time(long Seconds, long Nanoseconds);
}
