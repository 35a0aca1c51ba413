namespace Contexts.Injection;

/// <summary>A property that the context fills with what is bound to its type.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class InjectAttribute : Attribute
{
    /// <summary>Tells several bindings of one type apart.</summary>
    public string? Name { get; init; }
}
