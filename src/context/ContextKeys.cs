namespace Contexts;

/// <summary>Names of bindings that every context has.</summary>
public static class ContextKeys
{
    /// <summary>The scene object at the context's root.</summary>
    public const string ContextView = "context view";
}
