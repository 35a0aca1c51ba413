using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Boosters;

public sealed class InitIncomeMultiplierRVBonusCommand()
    : LoadDocumentCommand<IncomeMultiplierRVBonusConfig>("income_multiplier_rv_bonus")
{
    [Inject]
    public IncomeMultiplierRVBonusService Service { get; set; } = null!;

    [Inject]
    public SaveService Saves { get; set; } = null!;

    [Inject]
    public SaveIncomeMultiplierRVBonusSignal SaveSignal { get; set; } = null!;

    protected override void Take(IncomeMultiplierRVBonusConfig document)
    {
        Saves.Keep(
            IncomeMultiplierRVBonusService.SaveFileName + ".data",
            Service.ExtractSaveData,
            Service.RestoreFromSaves).When(SaveSignal);
        Service.InitializeBooster(document);
        Service.FinalInitialization();
    }
}
