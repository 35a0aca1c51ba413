using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Progression;

/// <summary>Brings the missions of the documents into the game.</summary>
public sealed class LoadMissionsConfigCommand(
    IRemoteConfig remoteConfig, MissionsCollectionModel collection, MissionsConfigModel config)
    : Command
{
    public override void Execute()
    {
        if (remoteConfig.TryGetDocument<MissionsCollectionModel.MissionCollectionData>("mission_collection", out var missions))
        {
            collection.Configure(missions);
        }

        if (remoteConfig.TryGetDocument<MissionsConfigModel.MissionConfigData>("prestige_missions", out var ranks))
        {
            config.Configure(ranks);
        }
    }
}
