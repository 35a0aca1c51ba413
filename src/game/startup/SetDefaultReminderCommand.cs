using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Startup;

/// <summary>Sets when the player is reminded of a rank-up that waits, in seconds, and up to which rank.</summary>
public sealed class SetDefaultReminderCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    public override void Execute()
    {
        RemoteConfig.SetDefault("rankup_rem_t_idle", 300f);
        RemoteConfig.SetDefault("rankup_rem_t_anim", 2f);
        RemoteConfig.SetDefault("rankup_rem_t_rep", 300f);
        RemoteConfig.SetDefault("rankup_rem_cutoff", 5);
    }
}
