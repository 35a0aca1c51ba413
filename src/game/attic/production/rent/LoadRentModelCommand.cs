using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Attic;

/// <summary>Reads what the rent pays, should there ever be such a document.</summary>
public sealed class LoadRentModelCommand(RentModel rentModel, IRemoteConfig remoteConfig) : Command
{
    public override void Execute()
    {
        if (remoteConfig.TryGet<RentConfig>("rent_prototype_config", out var document))
        {
            rentModel.SetConfig(document);
        }
    }
}
