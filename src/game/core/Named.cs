using System.Reflection;

namespace Shaftwell.Core;

/// <summary>Finds what a class names among its own members, so that no list has to name it again.</summary>
public static class Named
{
    /// <summary>All public static fields that hold one of the class itself, in no certain order.</summary>
    public static IEnumerable<T> Of<T>() => typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(static member => member.FieldType == typeof(T))
        .Select(static member => (T)member.GetValue(null)!);
}
