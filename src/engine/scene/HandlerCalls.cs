namespace Engine.Scene;

/// <summary>
/// Finds who listens at or above an object, and calls it. A failure is logged and ends only that call.
/// </summary>
internal static class HandlerCalls
{
    /// <summary>Calls all such components of one object, in the order they were added.</summary>
    public static void To<T, TArgument>(SceneObject? target, TArgument argument, Action<T, TArgument> call)
    {
        // Whoever joins the object in answer to this call waits for the next one.
        var count = target?.Components.Count ?? 0;

        for (var i = 0; i < count && i < target!.Components.Count; i++)
        {
            var component = target.Components[i];

            if (component is T handler && component.IsRunning)
            {
                component.Guard(handler, argument, call);
            }

            // Whoever has left meanwhile has made room for the next one.
            if (i < target.Components.Count && target.Components[i] != component)
            {
                i--;
                count--;
            }
        }
    }

    public static void ToNearest<T, TArgument>(SceneObject? from, TArgument argument, Action<T, TArgument> call) =>
        To(from?.FindRunning<T>(), argument, call);
}
