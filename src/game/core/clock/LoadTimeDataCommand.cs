using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>Gives the clock its moments back and lets it go on.</summary>
public sealed class LoadTimeDataCommand : Command
{
    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public ITimeService TimeService { get; set; } = null!;

    [Inject]
    public SaveTimeDataSignal SaveTimeDataSignal { get; set; } = null!;

    public override void Execute()
    {
        Saves.Keep(TimeService.DataKey + ".data", TimeService.GetData, TimeService.Restore)
            .When(SaveTimeDataSignal)
            .Always();
        TimeService.Init();
    }
}
