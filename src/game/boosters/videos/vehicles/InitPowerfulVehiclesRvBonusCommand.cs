using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Boosters;

public sealed class InitPowerfulVehiclesRvBonusCommand()
    : LoadDocumentCommand<PowerfulVehiclesRvBonusConfig>("powerful_vehicles_rv_bonus")
{
    [Inject]
    public PowerfulVehiclesRvBonusService Service { get; set; } = null!;

    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public SavePowerfulVehiclesRvBonusSignal SaveSignal { get; set; } = null!;

    protected override void Take(PowerfulVehiclesRvBonusConfig document)
    {
        if (document.Enabled)
        {
            Saves.Keep(
                PowerfulVehiclesRvBonusService.SaveFileName + ".data",
                Service.ExtractSaveData,
                Service.RestoreFromSaves).When(SaveSignal);
            Service.InitializeBoosters(document);
            Service.FinalInitialization();
        }
    }
}
