using Engine.Scene;

namespace Contexts.Views;

/// <summary>A component that the context injects just before it wakes, and that may have a mediator.</summary>
public abstract class View : Component;
