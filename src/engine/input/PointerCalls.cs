using Engine.Scene;

namespace Engine.Input;

/// <summary>Finds who listens to a pointer, and calls it; a failure is logged and ends only that call.</summary>
internal static class PointerCalls
{
    /// <summary>The nearest object, at or above this one, on which such a component runs.</summary>
    public static SceneObject? Nearest<T>(SceneObject? from)
    {
        for (var candidate = from; candidate != null; candidate = candidate.Parent)
        {
            for (var i = 0; i < candidate.Components.Count; i++)
            {
                if (candidate.Components[i] is T and Component { IsRunning: true })
                {
                    return candidate;
                }
            }
        }

        return null;
    }

    public static void ToNearest<T>(SceneObject? from, Pointer pointer, Action<T, Pointer> call) =>
        To(Nearest<T>(from), pointer, call);

    public static void ToNearest<T, TValue>(
        SceneObject? from, Pointer pointer, TValue value, Action<T, Pointer, TValue> call) =>
        To(Nearest<T>(from), pointer, value, call);

    public static void To<T>(SceneObject? target, Pointer pointer, Action<T, Pointer> call) =>
        To<T, Action<T, Pointer>>(target, pointer, call, static (handler, pointer, call) => call(handler, pointer));

    /// <summary>Calls all at or above one object that are not at or above the other, the lowest first.</summary>
    public static void ToAllBetween<T>(
        SceneObject? from, SceneObject? other, Pointer pointer, Action<T, Pointer> call)
    {
        for (var candidate = from; candidate != null && !IsAtOrAbove(candidate, other); candidate = candidate.Parent)
        {
            To(candidate, pointer, call);
        }
    }

    private static void To<T, TValue>(
        SceneObject? target, Pointer pointer, TValue value, Action<T, Pointer, TValue> call)
    {
        // Whoever joins the object in answer to this call waits for the next one.
        var count = target?.Components.Count ?? 0;

        for (var i = 0; i < count && i < target!.Components.Count; i++)
        {
            var component = target.Components[i];

            if (component is not T handler || !component.IsRunning)
            {
                continue;
            }

            try
            {
                call(handler, pointer, value);
            }
            catch (Exception exception)
            {
                component.Report(exception, "answer the pointer");
            }
        }
    }

    private static bool IsAtOrAbove(SceneObject candidate, SceneObject? other)
    {
        for (var above = other; above != null; above = above.Parent)
        {
            if (above == candidate)
            {
                return true;
            }
        }

        return false;
    }
}
