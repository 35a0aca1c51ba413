namespace Contexts.Injection;

/// <summary>One row of the injection table: some keys and the one object that answers them all.</summary>
public sealed class Binding
{
    internal Binding(Type implementation) => Implementation = implementation;

    public Type Implementation { get; private set; }

    internal Func<object>? Maker { get; private set; }

    internal object? Instance { get; set; }

    /// <summary>The class of the object; without this it is the first key itself.</summary>
    public Binding To<T>()
        where T : class
    {
        Implementation = typeof(T);
        return this;
    }

    /// <summary>Lets somebody else make the object; it is injected like any other.</summary>
    public Binding ToNew(Func<object> maker)
    {
        Maker = maker;
        return this;
    }

    /// <summary>Answers with a ready object, which is not injected.</summary>
    public Binding ToValue(object value)
    {
        Instance = value;
        return this;
    }
}
