using System.Reflection;
using Contexts.Signals;

namespace Contexts.Injection;

/// <summary>
/// The injection table: who asks for a key gets the object bound to it, made on the first request. Signals need no row, for
/// the class of a signal says all.
/// </summary>
public sealed class Injector
{
    private readonly Dictionary<Type, Binding> bindings = [];
    private readonly HashSet<Binding> inTheMaking = [];

    /// <summary>Binds a class to itself, or to what the row goes on to say.</summary>
    public Binding Bind<T>() => Bind(typeof(T));

    /// <summary>Binds two keys to one object.</summary>
    public Binding Bind<T1, T2>() => Bind(typeof(T1), typeof(T2));

    /// <summary>Binds three keys to one object.</summary>
    public Binding Bind<T1, T2, T3>() => Bind(typeof(T1), typeof(T2), typeof(T3));

    public T Get<T>()
        where T : class => (T)Get(typeof(T), "the context");

    /// <summary>Makes an object, which no table keeps, with all that it asks for.</summary>
    public T Make<T>()
        where T : class => (T)Make(typeof(T));

    /// <inheritdoc cref="Make{T}"/>
    /// <param name="type">The class of the object.</param>
    /// <param name="payload">Values that its constructor gets before those of the table, by type: what a signal carried.</param>
    public object Make(Type type, params ReadOnlySpan<(Type Type, object? Value)> payload)
    {
        var instance = Construct(type, payload);
        Inject(instance);
        return instance;
    }

    /// <summary>Fills the object's injected properties and runs its post-injection steps.</summary>
    public void Inject(object target)
    {
        var plan = InjectionPlan.Of(target.GetType());

        foreach (var property in plan.Properties)
        {
            property.SetValue(target, Get(property.PropertyType, target.GetType().Name));
        }

        foreach (var step in plan.PostConstructs)
        {
            step.Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null);
        }
    }

    /// <summary>Each key can be bound only once.</summary>
    private Binding Bind(params ReadOnlySpan<Type> keys)
    {
        var binding = new Binding(keys[0]);

        foreach (var key in keys)
        {
            if (!bindings.TryAdd(key, binding))
            {
                throw new InvalidOperationException($"{key.Name} is bound already.");
            }
        }

        return binding;
    }

    private object Construct(Type type, ReadOnlySpan<(Type Type, object? Value)> payload = default)
    {
        var plan = InjectionPlan.Of(type);
        var needs = new object?[plan.Needs.Count];

        for (var i = 0; i < needs.Length; i++)
        {
            needs[i] = Find(plan.Needs[i], type, payload);
        }

        return plan.Constructor!.Invoke(BindingFlags.DoNotWrapExceptions, null, needs, null);
    }

    private object? Find(Type key, Type asker, ReadOnlySpan<(Type Type, object? Value)> payload)
    {
        foreach (var (type, value) in payload)
        {
            if (type == key)
            {
                return value;
            }
        }

        return Get(key, asker.Name);
    }

    private object Get(Type key, string asker)
    {
        if (!bindings.TryGetValue(key, out var binding))
        {
            binding = key.IsAssignableTo(typeof(ISignal))
                ? Bind(key)
                : throw new InvalidOperationException($"{asker} asks for {key.Name}, but nothing is bound to it.");
        }

        return binding.Instance ?? Answer(binding, asker);
    }

    private object Answer(Binding binding, string asker)
    {
        if (!inTheMaking.Add(binding))
        {
            throw new InvalidOperationException(
                $"{asker} and {binding.Implementation.Name} need each other: one must ask by a property that is injected.");
        }

        try
        {
            binding.Instance = binding.Maker?.Invoke() ?? Construct(binding.Implementation);
        }
        finally
        {
            inTheMaking.Remove(binding);
        }

        // Known before it is filled: so two that need each other can have properties for it.
        Inject(binding.Instance);
        return binding.Instance;
    }
}
