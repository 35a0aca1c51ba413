using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Core;

public sealed class Loading90Command : Command
{
    [Inject]
    public LoadingSignal LoadingSignal { get; set; } = null!;

    public override void Execute() => LoadingSignal.Dispatch(90);
}
