using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Boosters;

/// <summary>Remembers which boosters run, before their owners hand them over.</summary>
public sealed class InitBoosterServiceCommand : Command
{
    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public IBoostersService BoostersService { get; set; } = null!;

    [Inject]
    public SaveBoostersServiceSignal SaveSignal { get; set; } = null!;

    public override void Execute()
    {
        SaveService.Keep(
            Boosters.BoostersService.SaveFilenameRunningBoosters + ".data",
            BoostersService.ExtractRunningBoostersSaveData,
            BoostersService.RestoreFromSavesRunningBoosters).When(SaveSignal);
        SaveService.Keep(
            Boosters.BoostersService.SaveFilenameLevelIndexes + ".data",
            BoostersService.ExtractLevelIndexesSaveData,
            BoostersService.RestoreFromSavesLevelIndexes).When(SaveSignal);
    }
}
