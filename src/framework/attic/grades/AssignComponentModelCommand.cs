using Contexts.Commands;

namespace Wicker.Grades;

/// <summary>Finds the model of each kind of thing among the program's classes, and fills the places.</summary>
public sealed class AssignComponentModelCommand(GameModel gameModel) : Command
{
    public override void Execute() => gameModel.Assign(new Dictionary<Type, Type>(
        from assembly in AppDomain.CurrentDomain.GetAssemblies()
        where assembly.GetReferencedAssemblies().Any(static name => name.Name == nameof(Wicker))
        from type in assembly.GetTypes()
        where !type.IsAbstract && FindComponent(type) != null
        select KeyValuePair.Create(FindComponent(type)!, type)));

    /// <summary>The grades that a model is about, if it is one.</summary>
    private static Type? FindComponent(Type type)
    {
        for (var ancestor = type.BaseType; ancestor != null; ancestor = ancestor.BaseType)
        {
            if (ancestor.IsGenericType && ancestor.GetGenericTypeDefinition() == typeof(ComponentModel<>))
            {
                return ancestor.GetGenericArguments()[0];
            }
        }

        return null;
    }
}
