using Contexts.Commands;
using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Progression;

/// <summary>Brings the managers of the documents into the game.</summary>
public sealed class CreateStaffCollectionCommand : Command
{
    private const string ConfigName = "managers_collection";

    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public IStaffCollectionModel Collection { get; set; } = null!;

    public override void Execute()
    {
        if (RemoteConfig.TryGet<StaffRemoteConfigService>(ConfigName, out var staff))
        {
            Collection.StaffList = StaffFactory.AllStaff(staff);
        }
    }
}
