using Contexts.Injection;
using Engine.Scene;

namespace Wicker.Toolbox;

/// <summary>A service that works on the root of the scene.</summary>
public abstract class ContextService
{
    [Inject] public SceneObject ContextView { get; set; } = null!;
}
