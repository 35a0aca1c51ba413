namespace Contexts.Injection;

/// <summary>A method that runs once when all injected properties are set; those of base classes come first.</summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class PostConstructAttribute : Attribute;
