using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>Gives the clock its moments back and lets it go on.</summary>
public sealed class LoadTimeDataCommand(
    SaveService saves, ITimeService timeService, SaveTimeDataSignal saveTimeDataSignal)
    : Command
{
    public override void Execute()
    {
        saves.Keep(timeService.DataKey + ".data", timeService.GetData, timeService.Restore)
            .When(saveTimeDataSignal)
            .Always();
        timeService.Init();
    }
}
