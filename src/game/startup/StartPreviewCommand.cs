using Wicker.Commands;

namespace Shaftwell.Startup;

public sealed class StartPreviewCommand : ContextCommand
{
    public override void Execute() => Journal.Info("Execute: StartPreviewCommand");
}
