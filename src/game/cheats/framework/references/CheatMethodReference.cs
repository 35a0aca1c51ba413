using System.Globalization;
using System.Reflection;

namespace Shaftwell.Cheats;

/// <summary>An entry. The screen does everything through it.</summary>
public class CheatMethodReference : CheatInstanceReference
{
    private readonly object? classInstance;
    private readonly MethodInfo methodInfo;

    public CheatMethodReference(object instance, MethodInfo method)
        : base(method.GetCustomAttribute<CheatMethod>()!)
    {
        classInstance = instance;
        methodInfo = method;
        Member = method;
        MethodType = method.GetCustomAttribute<CheatMethod>()!.MethodType;
        Group = method.GetCustomAttribute<CheatGroup>()
            ?? throw new InvalidOperationException($"The cheat {instance.GetType().Name}.{method.Name} has no group.");
        Link = method.GetCustomAttribute<LinkedCheat>();
        CustomViewId = method.GetCustomAttribute<CustomCheatView>()?.ViewId ?? "";
        HasQuickAccess = method.IsDefined(typeof(CheatQuickAccess));
        ParametersInfo = method.GetParameters();
    }

    /// <summary>Makes the same entry once more, under another name and with a link of its own.</summary>
    protected CheatMethodReference(CheatMethodReference template, string name, LinkedCheat? link)
        : base(new CheatMethod(template.Id, name, template.MethodType))
    {
        classInstance = template.classInstance;
        methodInfo = template.methodInfo;
        MethodType = template.MethodType;
        Group = template.Group;
        Link = link;
        CustomViewId = template.CustomViewId;
        ParametersInfo = template.ParametersInfo;
        SortingOrder = template.SortingOrder;
    }

    public CheatMethodTypes MethodType { get; }

    public CheatGroup Group { get; }

    public LinkedCheat? Link { get; }

    /// <summary>The class of a view of its own, or nothing.</summary>
    public string CustomViewId { get; }

    public bool HasQuickAccess { get; }

    public IReadOnlyList<ParameterInfo> ParametersInfo { get; }

    /// <summary>The entries that it uses. For an enumerator also one of each for each value.</summary>
    public IReadOnlyList<CheatMethodReference> Dependencies { get; private set; } = [];

    /// <summary>The entry that knows its state.</summary>
    public CheatMethodReference? Getter =>
        Dependencies.FirstOrDefault(static entry => entry.MethodType == CheatMethodTypes.DataGetter);

    /// <summary>Lets a callback hear of every change of what it shows, or no more.</summary>
    public void Listen(Action callback, bool isOn)
    {
        foreach (var listener in Dependencies.Where(static entry => entry.MethodType == CheatMethodTypes.Listener))
        {
            listener.Execute(callback, isOn);
        }
    }

    /// <summary>Calls the method. What was typed becomes what it takes; what is missing is 0, false or nothing.</summary>
    /// <exception cref="FormatException">An argument is none of its kind; then nothing has happened.</exception>
    public virtual object? Execute(params object?[] arguments)
    {
        var converted = new object?[ParametersInfo.Count];

        for (var i = 0; i < arguments.Length; i++)
        {
            converted[i] = ConvertTo(ParametersInfo[i].ParameterType, arguments[i]);
        }

        return methodInfo.Invoke(classInstance, BindingFlags.DoNotWrapExceptions, null, converted, null);
    }

    internal void SetDependencies(IEnumerable<CheatMethodReference> entries) => Dependencies = [.. entries];

    /// <summary>Finds the entries that its declaration names, in that order.</summary>
    internal IEnumerable<CheatMethodReference> FindDependencies(CheatGroupReference group) =>
        (methodInfo.GetCustomAttribute<CheatDependencies>()?.Dependencies ?? [])
        .SelectMany(id => group.CheatReferences.Where(entry => entry.Id == id));

    private static object? ConvertTo(Type type, object? argument) =>
        argument == null || type.IsInstanceOfType(argument)
            ? argument
            : Convert.ChangeType(argument, type, CultureInfo.InvariantCulture);
}
