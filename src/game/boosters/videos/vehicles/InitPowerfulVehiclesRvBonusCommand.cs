using Shaftwell.Core;

namespace Shaftwell.Boosters;

public sealed class InitPowerfulVehiclesRvBonusCommand(
    PowerfulVehiclesRvBonusService service, SaveService saves, SavePowerfulVehiclesRvBonusSignal saveSignal)
    : LoadDocumentCommand<PowerfulVehiclesRvBonusConfig>("powerful_vehicles_rv_bonus")
{
    protected override void Take(PowerfulVehiclesRvBonusConfig document)
    {
        if (document.Enabled)
        {
            saves.Keep(
                PowerfulVehiclesRvBonusService.SaveFileName + ".data",
                service.ExtractSaveData,
                service.RestoreFromSaves).When(saveSignal);
            service.InitializeBoosters(document);
            service.FinalInitialization();
        }
    }
}
