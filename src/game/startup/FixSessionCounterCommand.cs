using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Startup;

/// <summary>Begins to count the launches of players who come from a version that did not count.</summary>
public sealed class FixSessionCounterCommand : Command
{
    public override void Execute()
    {
        if (!Launches.AreCounted && Host.Current.Files.Has(PlayerSave.FileName))
        {
            Launches.Count = 1;
        }
    }
}
