using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Shaftwell.Desktop;

/// <summary>The machine's sound card, if it has one.</summary>
internal static unsafe partial class LoudspeakerDevice
{
    /// <summary>Frames in each half of a stream's buffer: a slow frame of the game must not starve it.</summary>
    public const int StreamFrames = 16384;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    public static bool Open()
    {
        KeepQuiet();
        Raylib.InitAudioDevice();

        if (!Raylib.IsAudioDeviceReady())
        {
            return false;
        }

        Raylib.SetAudioStreamBufferSizeDefault(StreamFrames);
        return true;
    }

    /// <summary>A sound service that has ended meanwhile never answers, and nobody shall wait for that to leave the game.</summary>
    public static void Close() => Task.Run(Raylib.CloseAudioDevice).Wait(Patience);

    /// <summary>Without a card, ALSA would write dozens of lines to standard error.</summary>
    private static void KeepQuiet()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out _))
        {
            SetErrorHandler(&Ignore);
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int error, nint format)
    {
    }
}
