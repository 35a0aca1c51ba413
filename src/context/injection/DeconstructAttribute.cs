namespace Contexts.Injection;

/// <summary>A method that runs when the binding of its object is released or the context ends.</summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class DeconstructAttribute : Attribute;
