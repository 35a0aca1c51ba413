using Contexts.Commands;
using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Startup;

/// <summary>Ends the start-up of a version that is too old, and shows the player where to get a new one.</summary>
public sealed class ValidateAppVersionCommand(IRemoteConfig remoteConfig, IGeneralConfig generalConfig) : Command
{
    private const string MinimumKey = "min_app_version_android";

    public override void Execute()
    {
        if (!Version.TryParse(remoteConfig.Get<string>(MinimumKey), out var minimum))
        {
            Journal.Warning(
                $"Couldn't parse min app version by key {MinimumKey}! Skipping version validation...\n{AppVersion.Rules}");
            return;
        }

        if (Version.Parse(AppVersion.Version) >= minimum)
        {
            Journal.Info($"Current app version {AppVersion.Version} is validated (min version is {minimum})");
            return;
        }

        Journal.Info($"Current version {AppVersion.Version} is lower than min requiered version {minimum}!");
        RedirectToStorePage();
        Fail();
    }

    private void RedirectToStorePage()
    {
        Journal.Info($"Redirecting to {generalConfig.StorePage}");
        Host.Current.Links.Open(generalConfig.StorePage);
    }
}
