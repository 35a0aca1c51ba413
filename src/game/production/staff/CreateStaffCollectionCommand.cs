using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Brings the managers of the documents into the game.</summary>
public sealed class CreateStaffCollectionCommand() : LoadDocumentCommand<StaffRemoteConfigService>("managers_collection")
{
    [Inject]
    public IStaffCollectionModel Collection { get; set; } = null!;

    protected override void Take(StaffRemoteConfigService document) =>
        Collection.StaffList = StaffFactory.AllStaff(document);
}
