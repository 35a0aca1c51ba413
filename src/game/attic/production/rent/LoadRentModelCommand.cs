using Shaftwell.Core;

namespace Shaftwell.Attic;

/// <summary>Reads what the rent pays, should there ever be such a document.</summary>
public sealed class LoadRentModelCommand(RentModel rentModel)
    : LoadDocumentCommand<RentConfig>("rent_prototype_config", isOptional: true)
{
    protected override void Take(RentConfig document) => rentModel.SetConfig(document);
}
