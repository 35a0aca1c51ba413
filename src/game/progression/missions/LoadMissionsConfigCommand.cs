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
        remoteConfig.ReadDocument<MissionsCollectionModel.MissionCollectionData>("mission_collection", collection.Configure);
        remoteConfig.ReadDocument<MissionsConfigModel.MissionConfigData>("prestige_missions", config.Configure);
    }
}
