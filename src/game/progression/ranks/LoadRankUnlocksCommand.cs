using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Progression;

public sealed class LoadRankUnlocksCommand()
    : LoadDocumentCommand<PrestigeUnlocksModel.PrestigeUnlocksConfigData>("unlock_prestige_rewards")
{
    [Inject]
    public PrestigeUnlocksModel Unlocks { get; set; } = null!;

    protected override void Take(PrestigeUnlocksModel.PrestigeUnlocksConfigData document) =>
        Unlocks.SetConfig(document);
}
