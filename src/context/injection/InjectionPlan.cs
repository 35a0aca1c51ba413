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
        Needs = [.. (Constructor?.GetParameters() ?? []).Select(static need => need.ParameterType)];
        Properties = [.. lineage.SelectMany(static type => type.GetProperties(OwnMembers)).Where(IsInjected)];

        // An overridden step is one step: it is called once, at the place of its first declaration.
        PostConstructs =
        [
            .. lineage.SelectMany(static type => type.GetMethods(OwnMembers))
                .Where(static method => method.IsDefined(typeof(PostConstructAttribute), false))
                .DistinctBy(static method => method.GetBaseDefinition().MethodHandle),
        ];
    }

    public ConstructorInfo? Constructor { get; }

    /// <summary>What the constructor asks for.</summary>
    public IReadOnlyList<Type> Needs { get; }

    public IReadOnlyList<PropertyInfo> Properties { get; }

    public IReadOnlyList<MethodInfo> PostConstructs { get; }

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

    private static bool IsInjected(PropertyInfo property) => property.IsDefined(typeof(InjectAttribute), false);
}
