using Engine;
using Engine.Scene;
using Shaftwell.Services;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>Stands at the root of the scene: it builds the game's context when it wakes and launches it at the start.</summary>
public sealed class GameRoot : Component
{
    private const string RootFileName = "root.data";
    private const string DeviceIdentifier = "IDFV";
    private const string Done = "DONE";

    public GameContext Context { get; private set; } = null!;

    protected override void Wake()
    {
        MarkDataFolder();
        _ = MainThreadDispatcher.Instance;
        Context = new GameContext(SceneObject, Host.Current.Scene);
    }

    protected override void Start()
    {
        Context.Launch();
        ReportDeviceOnce();
    }

    protected override void Destroyed() => Context.Dispose();

    private static void MarkDataFolder()
    {
        var path = Path.Combine(Host.Current.DataFolder, RootFileName);

        if (!File.Exists(path))
        {
            Directory.CreateDirectory(Host.Current.DataFolder);
            File.WriteAllText(path, "");
        }
    }

    /// <summary>Every installation has an identifier of its own, made by chance: it says nothing about the device.</summary>
    private static void ReportDeviceOnce()
    {
        var preferences = Host.Current.Preferences;

        if (preferences.GetString(DeviceIdentifier) == Done)
        {
            return;
        }

        var identifier = Convert.ToHexString(BitConverter.GetBytes(Host.Current.Random.NextInt64()));
        SessionEventManager.OnEvent("idfv_collect", new Dictionary<string, object> { ["idfv"] = identifier });
        preferences.SetString(DeviceIdentifier, Done);
    }
}
