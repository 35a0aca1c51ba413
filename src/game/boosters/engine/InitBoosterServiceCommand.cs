using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Boosters;

/// <summary>Remembers which boosters run, before their owners hand them over.</summary>
public sealed class InitBoosterServiceCommand(
    SaveService saveService, IBoostersService boostersService, SaveBoostersServiceSignal saveSignal)
    : Command
{
    public override void Execute()
    {
        saveService.Keep(
            Boosters.BoostersService.SaveFilenameRunningBoosters + ".data",
            boostersService.ExtractRunningBoostersSaveData,
            boostersService.RestoreFromSavesRunningBoosters).When(saveSignal);
        saveService.Keep(
            Boosters.BoostersService.SaveFilenameLevelIndexes + ".data",
            boostersService.ExtractLevelIndexesSaveData,
            boostersService.RestoreFromSavesLevelIndexes).When(saveSignal);
    }
}
