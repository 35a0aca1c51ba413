using System.Runtime.InteropServices;

namespace Engine.Device;

/// <summary>What the game may tell about the machine it runs on: nothing that leads to a person.</summary>
public sealed class DeviceFacts
{
    private const string IdentifierKey = "device_identifier";

    private readonly Host host;

    internal DeviceFacts(Host host) => this.host = host;

    public string Platform =>
        RuntimeInformation.IsOSPlatform(OSPlatform.Windows) ? "Windows"
        : RuntimeInformation.IsOSPlatform(OSPlatform.OSX) ? "macOS"
        : "Linux";

    public string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>The main version of the system, which tells what it can do.</summary>
    public int SystemLevel => Environment.OSVersion.Version.Major;

    /// <summary>Tells installations apart. It is made by chance at the first start and then kept.</summary>
    public string UniqueIdentifier
    {
        get
        {
            var identifier = host.Preferences.GetString(IdentifierKey);

            if (identifier.Length == 0)
            {
                identifier = $"{host.Random.NextInt64():x16}{host.Clock.UtcNow.Ticks:x16}";
                host.Preferences.SetString(IdentifierKey, identifier);
            }

            return identifier;
        }
    }
}
