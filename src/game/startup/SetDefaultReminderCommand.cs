using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Startup;

/// <summary>Sets when the player is reminded of a rank-up that waits, in seconds, and up to which rank.</summary>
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
