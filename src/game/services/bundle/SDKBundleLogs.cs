using System.Runtime.CompilerServices;

namespace Shaftwell.Services;

/// <summary>What the services from outside have to say.</summary>
public static class SDKBundleLogs
{
    private const string Prefix = "SDKBundleLog : ";

    public static void Log(string text) => Journal.Info(Prefix + text);

    /// <summary>Tells that something was asked for which a desktop hasn't got, so that nobody takes it for done.</summary>
    internal static void NotAvailable(object service, [CallerMemberName] string request = "") =>
        Log($"{service.GetType().Name}.{request} is not available on this device.");
}
