namespace Contexts.Injection;

/// <summary>One row of the injection table: some keys and the one object that answers them all.</summary>
public sealed class Binding
{
    private readonly Injector injector;
    private readonly List<BindingKey> keys;

    internal Binding(Injector injector, IEnumerable<BindingKey> keys)
    {
        this.injector = injector;
        this.keys = [.. keys];
        Implementation = this.keys[0].Type;
    }

    public Type Implementation { get; private set; }

    internal IReadOnlyList<BindingKey> Keys => keys;

    internal object? Instance { get; set; }

    internal bool IsValue { get; private set; }

    internal bool IsTransient { get; private set; }

    /// <summary>The class of the object; without this it is the first key itself.</summary>
    public Binding To<T>()
        where T : class
    {
        Implementation = typeof(T);
        return this;
    }

    /// <summary>Answers with a ready object, which is not injected.</summary>
    public Binding ToValue(object value)
    {
        Instance = value;
        IsValue = true;
        return this;
    }

    /// <summary>Makes a new object for every request.</summary>
    public Binding AsTransient()
    {
        IsTransient = true;
        return this;
    }

    /// <summary>Lets every other context of this game ask for it too.</summary>
    public Binding AcrossContexts()
    {
        injector.Share(this);
        return this;
    }
}
