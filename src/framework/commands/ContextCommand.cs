using Contexts.Commands;
using Contexts.Injection;
using Engine.Scene;

namespace Wicker.Commands;

/// <summary>A command that works on the root of the scene.</summary>
public abstract class ContextCommand : Command
{
    [Inject] public SceneObject ContextView { get; set; } = null!;
}
