using System.Collections.Concurrent;
using System.Reflection;

namespace Contexts.Injection;

/// <summary>What a class wants to be given and called, read from its constructor and its attributes once.</summary>
internal sealed class InjectionPlan
{
    private static readonly ConcurrentDictionary<Type, InjectionPlan> Plans = new();

    private const BindingFlags OwnMembers =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private InjectionPlan(Type type)
    {
        var lineage = Lineage(type);
        Constructor = type.GetConstructors().FirstOrDefault();
        Needs = [.. (Constructor?.GetParameters() ?? []).Select(static need => new BindingKey(need.ParameterType))];
        Properties = [.. lineage.SelectMany(PropertiesOf)];
        PostConstructs = MethodsWith<PostConstructAttribute>(lineage);
        Deconstructs = MethodsWith<DeconstructAttribute>(lineage);
    }

    public ConstructorInfo? Constructor { get; }

    /// <summary>What the constructor asks for.</summary>
    public IReadOnlyList<BindingKey> Needs { get; }

    public IReadOnlyList<(PropertyInfo Property, BindingKey Key)> Properties { get; }

    public IReadOnlyList<MethodInfo> PostConstructs { get; }

    public IReadOnlyList<MethodInfo> Deconstructs { get; }

    public static InjectionPlan Of(Type type) => Plans.GetOrAdd(type, static type => new InjectionPlan(type));

    private static List<Type> Lineage(Type type)
    {
        var lineage = new List<Type>();

        for (var ancestor = type; ancestor != null && ancestor != typeof(object); ancestor = ancestor.BaseType)
        {
            lineage.Insert(0, ancestor);
        }

        return lineage;
    }

    private static IEnumerable<(PropertyInfo Property, BindingKey Key)> PropertiesOf(Type type)
    {
        foreach (var property in type.GetProperties(OwnMembers))
        {
            if (property.GetCustomAttribute<InjectAttribute>() is { } inject)
            {
                yield return (property, new BindingKey(property.PropertyType, inject.Name));
            }
        }
    }

    // An overridden step is one step: it is called once, at the place of its first declaration.
    private static MethodInfo[] MethodsWith<TAttribute>(List<Type> lineage)
        where TAttribute : Attribute =>
        lineage.SelectMany(type => type.GetMethods(OwnMembers))
            .Where(method => method.IsDefined(typeof(TAttribute), false))
            .DistinctBy(method => method.GetBaseDefinition().MethodHandle)
            .ToArray();
}
