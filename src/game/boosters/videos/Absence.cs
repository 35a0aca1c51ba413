using Engine;
using Engine.Log;
using Wicker.Tools;

namespace Shaftwell.Boosters;

/// <summary>Tells how long the player was away, for what goes on without him.</summary>
internal static class Absence
{
    public static long Now => DateTimeHelper.TotalSeconds(Host.Current.Clock.UtcNow);

    /// <param name="saved">When a record was written, in seconds since 1970; 0 if never.</param>
    /// <returns>The seconds since then; none if the clock was set back.</returns>
    public static float Since(long saved)
    {
        if (saved > Now)
        {
            Journal.Warning("Something went wrong: _offlineSeconds < 0");
        }

        return saved > 0 ? Math.Max(Now - saved, 0) : 0;
    }
}
