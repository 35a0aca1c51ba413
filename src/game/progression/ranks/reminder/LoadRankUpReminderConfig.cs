using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Progression;

public sealed class LoadRankUpReminderConfig() : LoadDocumentCommand<RankUpReminderConfigModel>("rank_up_config")
{
    [Inject]
    public RankUpReminderConfigModel Config { get; set; } = null!;

    protected override void Take(RankUpReminderConfigModel document)
    {
        Config.IdleTime = document.IdleTime;
        Config.AnimationTime = document.AnimationTime;
        Config.RepeatTime = document.RepeatTime;
        Config.RankCutOff = document.RankCutOff;
    }
}
