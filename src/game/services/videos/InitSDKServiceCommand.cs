using Contexts.Commands;

namespace Shaftwell.Services;

public sealed class InitSDKServiceCommand(SDKBundleService service) : Command
{
    public override void Execute() => service.Initialize();
}
