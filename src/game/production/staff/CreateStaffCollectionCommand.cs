using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Brings the managers of the documents into the game.</summary>
public sealed class CreateStaffCollectionCommand(IStaffCollectionModel collection)
    : LoadDocumentCommand<StaffRemoteConfigService>("managers_collection")
{
    protected override void Take(StaffRemoteConfigService document) =>
        collection.StaffList = StaffFactory.AllStaff(document);
}
