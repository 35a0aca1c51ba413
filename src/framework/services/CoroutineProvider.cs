using Contexts.Injection;
using Engine.Scene;
using Engine.Time;

namespace Wicker.Services;

/// <summary>Runs routines for services, which are not part of the scene.</summary>
public class CoroutineProvider(SceneObject contextView)
{
    private CoroutineHost? host;

    /// <summary>The first step runs within this call.</summary>
    public Routine StartCoroutine(IEnumerator<Wait> routine) => host!.StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void StopAllCoroutines() => host?.StopRoutines();

    [PostConstruct]
    public void PostConstruct() => host = contextView.AddNew<CoroutineHost>();

    [Deconstruct]
    public void Deconstruct() => host?.Destroy();

    /// <summary>Owns the routines, so that they end with the context.</summary>
    private sealed class CoroutineHost : Component;
}
