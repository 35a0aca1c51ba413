using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Startup;

/// <summary>Begins to count the launches of players who come from a version that did not count.</summary>
public sealed class FixSessionCounterCommand : Command
{
    public override void Execute()
    {
        var host = Host.Current;

        if (!Launches.AreCounted && File.Exists(Path.Combine(host.DataFolder, PlayerSave.FileName)))
        {
            Launches.Count = 1;
            host.Preferences.Flush();
        }
    }
}
