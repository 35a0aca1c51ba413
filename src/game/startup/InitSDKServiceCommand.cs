using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Services;

namespace Shaftwell.Startup;

public sealed class InitSDKServiceCommand : Command
{
    [Inject]
    public SDKBundleService Service { get; set; } = null!;

    public override void Execute() => Service.Initialize();
}
