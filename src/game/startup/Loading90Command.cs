using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Startup;

public sealed class Loading90Command(LoadingSignal loadingSignal) : Command
{
    public override void Execute() => loadingSignal.Dispatch(90);
}
