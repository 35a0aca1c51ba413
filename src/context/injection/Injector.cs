using System.Reflection;
using System.Runtime.ExceptionServices;
using Contexts.Signals;
using Engine.Log;

namespace Contexts.Injection;

/// <summary>
/// The injection table: who asks for a key gets the object bound to it, made on the first request. Signals need no row, for
/// the class of a signal says all.
/// </summary>
public sealed class Injector
{
    private readonly Dictionary<BindingKey, Binding> bindings = [];
    private readonly List<object> made = [];

    /// <summary>Binds a class to itself, or to what the row goes on to say.</summary>
    public Binding Bind<T>() => Bind(new BindingKey(typeof(T)));

    /// <summary>Binds two keys to one object.</summary>
    public Binding Bind<T1, T2>() => Bind(new BindingKey(typeof(T1)), new BindingKey(typeof(T2)));

    /// <summary>Binds three keys to one object.</summary>
    public Binding Bind<T1, T2, T3>() =>
        Bind(new BindingKey(typeof(T1)), new BindingKey(typeof(T2)), new BindingKey(typeof(T3)));

    /// <summary>Binds keys to one object. Each key can be bound only once.</summary>
    public Binding Bind(params BindingKey[] keys)
    {
        var binding = new Binding(keys[0].Type);

        foreach (var key in keys)
        {
            if (!bindings.TryAdd(key, binding))
            {
                throw new InvalidOperationException($"{key} is bound already.");
            }
        }

        return binding;
    }

    public T Get<T>()
        where T : class => (T)Get(new BindingKey(typeof(T)), "the context");

    /// <summary>Fills the object's injected properties and runs its post-injection steps.</summary>
    /// <param name="target">The object to fill.</param>
    /// <param name="payload">Values that stand above the table, by type: what a signal carried.</param>
    public void Inject(object target, params ReadOnlySpan<(Type Type, object? Value)> payload)
    {
        var plan = InjectionPlan.Of(target.GetType());

        foreach (var (property, key) in plan.Properties)
        {
            property.SetValue(target, TryFind(payload, key, out var value) ? value : Get(key, target.GetType().Name));
        }

        Call(plan.PostConstructs, target);
    }

    /// <summary>Lets every object that this table made take its leave, the newest first.</summary>
    public void Release()
    {
        for (var i = made.Count - 1; i >= 0; i--)
        {
            try
            {
                Call(InjectionPlan.Of(made[i].GetType()).Deconstructs, made[i]);
            }
            catch (Exception exception)
            {
                Journal.Error($"{made[i].GetType().Name} failed to take its leave", exception);
            }
        }

        made.Clear();
    }

    private static bool TryFind(ReadOnlySpan<(Type Type, object? Value)> payload, BindingKey key, out object? value)
    {
        foreach (var part in payload)
        {
            if (part.Type == key.Type)
            {
                value = part.Value;
                return true;
            }
        }

        value = null;
        return false;
    }

    private static void Call(IReadOnlyList<MethodInfo> steps, object target)
    {
        foreach (var step in steps)
        {
            try
            {
                step.Invoke(target, null);
            }
            catch (TargetInvocationException exception)
            {
                // The caller wants to see the step's own failure.
                ExceptionDispatchInfo.Throw(exception.InnerException!);
            }
        }
    }

    private object Get(BindingKey key, string asker)
    {
        if (bindings.TryGetValue(key, out var binding))
        {
            return Answer(binding);
        }

        return key.Type.IsAssignableTo(typeof(ISignal))
            ? Answer(Bind(key))
            : throw new InvalidOperationException($"{asker} asks for {key}, but nothing is bound to it.");
    }

    private object Answer(Binding binding)
    {
        if (binding.Instance is { } ready)
        {
            return ready;
        }

        var instance = binding.Maker?.Invoke() ?? Activator.CreateInstance(binding.Implementation)!;

        // Known before it is filled, since objects that need each other are normal here.
        binding.Instance = instance;
        made.Add(instance);
        Inject(instance);
        return instance;
    }
}
