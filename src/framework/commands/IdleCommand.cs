using Contexts.Commands;

namespace Wicker.Commands;

/// <summary>A step that keeps its place in a sequence while it has no work.</summary>
public abstract class IdleCommand : Command
{
    public override void Execute()
    {
    }
}
