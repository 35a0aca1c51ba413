using Shaftwell.Core;

namespace Shaftwell.Boosters;

public sealed class InitIncomeMultiplierRVBonusCommand(
    IncomeMultiplierRVBonusService service, SaveService saves, SaveIncomeMultiplierRVBonusSignal saveSignal)
    : LoadDocumentCommand<IncomeMultiplierRVBonusConfig>("income_multiplier_rv_bonus")
{
    protected override void Take(IncomeMultiplierRVBonusConfig document)
    {
        saves.Keep(
            IncomeMultiplierRVBonusService.SaveFileName + ".data",
            service.ExtractSaveData,
            service.RestoreFromSaves).When(saveSignal);
        service.InitializeBooster(document);
        service.FinalInitialization();
    }
}
