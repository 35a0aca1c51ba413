using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Returning;

/// <summary>Lets the helicopter come, and counts on from the last time.</summary>
public sealed class VIPBonusInitializeCommand : Command
{
    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public VIPBonusService Service { get; set; } = null!;

    public override void Execute()
    {
        SaveService.Keep<VIPBonusService.SaveData>("VIPBonusService.data", Service.GetSaves, Service.SetSaves)
            .When(Service.Update);
        Service.Initialize();
    }
}
