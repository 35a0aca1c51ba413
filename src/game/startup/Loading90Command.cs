using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Startup;

public sealed class Loading90Command : Command
{
    [Inject]
    public LoadingSignal LoadingSignal { get; set; } = null!;

    public override void Execute() => LoadingSignal.Dispatch(90);
}
