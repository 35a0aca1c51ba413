namespace Contexts.Injection;

/// <summary>
/// A property that the context fills with what is bound to its type. It is for views, which the scene has made already, and for
/// two services that need each other: whoever the context makes asks in his constructor.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class InjectAttribute : Attribute;
