namespace Shaftwell.Attic;

/// <summary>Shows how values are got: as soon as somebody can give them.</summary>
public sealed class ConfigManager : Component
{
    protected override void Wake()
    {
        RemoteConfig.Default = new()
        {
            ["config_test_string"] = "default local string",
            ["config_test_int"] = 1,
            ["config_test_float"] = 1.0,
            ["config_test_bool"] = false,
        };

        if (RemoteConfig.Live?.IsInit() == true)
        {
            FetchValues();
        }
        else
        {
            RemoteConfig.OnFetch.Add(FetchValues);
        }
    }

    private void FetchValues()
    {
        RemoteConfig.OnFetch.Remove(FetchValues);
        _ = Read(RemoteConfig.Live!);
    }

    private static async Task Read(IConfigService service)
    {
        await service.Fetch();

        if (service.TryGetValue("config_test_int", out int number))
        {
            Journal.Info($"config_test_int {number}");
        }
    }
}
