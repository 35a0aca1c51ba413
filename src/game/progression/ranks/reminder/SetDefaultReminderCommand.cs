using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Progression;

/// <summary>
/// When the player was reminded of a rank-up that waits, as older versions asked for it. Nobody reads these any more: today's numbers
/// stand in the document "rank_up_config".
/// </summary>
public sealed class SetDefaultReminderCommand(IRemoteConfig remoteConfig) : Command
{
    public override void Execute()
    {
        remoteConfig.SetDefault("rankup_rem_t_idle", 300f);
        remoteConfig.SetDefault("rankup_rem_t_anim", 2f);
        remoteConfig.SetDefault("rankup_rem_t_rep", 300f);
        remoteConfig.SetDefault("rankup_rem_cutoff", 5);
    }
}
