using Contexts.Commands;
using Engine;

namespace Shaftwell.Startup;

/// <summary>Begins to count the launches of players who come from a version that did not count.</summary>
public sealed class FixSessionCounterCommand : Command
{
    private const string LaunchCounter = "app_launch_counter";

    public override void Execute()
    {
        var host = Host.Current;

        if (!host.Preferences.Has(LaunchCounter) && File.Exists(Path.Combine(host.DataFolder, "player.save")))
        {
            host.Preferences.SetInt(LaunchCounter, 1);
            host.Preferences.Flush();
        }
    }
}
