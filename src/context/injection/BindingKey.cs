namespace Contexts.Injection;

/// <summary>What somebody asks for: a type and, where one type has several bindings, a name.</summary>
public readonly record struct BindingKey(Type Type, string? Name = null)
{
    public override string ToString() => Name == null ? Type.Name : $"{Type.Name} \"{Name}\"";
}
