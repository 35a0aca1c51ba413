using Shaftwell.Core;

namespace Shaftwell.Progression;

public sealed class LoadRankUpReminderConfig(RankUpReminderConfigModel config)
    : LoadDocumentCommand<RankUpReminderConfigModel>("rank_up_config")
{
    protected override void Take(RankUpReminderConfigModel document)
    {
        config.IdleTime = document.IdleTime;
        config.AnimationTime = document.AnimationTime;
        config.RepeatTime = document.RepeatTime;
        config.RankCutOff = document.RankCutOff;
    }
}
