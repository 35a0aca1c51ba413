using Shaftwell.Core;

namespace Shaftwell.Progression;

public sealed class LoadRankUnlocksCommand(PrestigeUnlocksModel unlocks)
    : LoadDocumentCommand<PrestigeUnlocksModel.PrestigeUnlocksConfigData>("unlock_prestige_rewards")
{
    protected override void Take(PrestigeUnlocksModel.PrestigeUnlocksConfigData document) =>
        unlocks.SetConfig(document);
}
