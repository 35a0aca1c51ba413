using Contexts.Commands;
using Shaftwell.Services;

namespace Shaftwell.Startup;

public sealed class InitSDKServiceCommand(SDKBundleService service) : Command
{
    public override void Execute() => service.Initialize();
}
