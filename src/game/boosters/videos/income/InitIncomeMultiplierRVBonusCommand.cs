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

    [Inject]
    public SaveBoostersServiceSignal SaveBoostersSignal { get; set; } = null!;

    protected override void Take(IncomeMultiplierRVBonusConfig document)
    {
        // One file holds what is left of the boost and the other one when that was. Apart, an absence would count twice.
        Saves.Keep(
            IncomeMultiplierRVBonusService.SaveFileName + ".data",
            Service.ExtractSaveData,
            Service.RestoreFromSaves).When(SaveBoostersSignal);
        SaveSignal.Add(SaveBoostersSignal.Dispatch);
        Service.InitializeBooster(document);
        Service.FinalInitialization();
    }
}
