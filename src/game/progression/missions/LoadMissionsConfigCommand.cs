using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Progression;

/// <summary>Brings the missions of the documents into the game.</summary>
public sealed class LoadMissionsConfigCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public MissionsCollectionModel Collection { get; set; } = null!;

    [Inject]
    public MissionsConfigModel Config { get; set; } = null!;

    public override void Execute()
    {
        if (RemoteConfig.TryGetDocument<MissionsCollectionModel.MissionCollectionData>("mission_collection", out var missions))
        {
            Collection.Configure(missions);
        }

        if (RemoteConfig.TryGetDocument<MissionsConfigModel.MissionConfigData>("prestige_missions", out var ranks))
        {
            Config.Configure(ranks);
        }
    }
}
