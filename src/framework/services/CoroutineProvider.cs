using Engine.Scene;
using Engine.Time;

namespace Wicker.Services;

/// <summary>Runs routines for services, which are not part of the scene.</summary>
public class CoroutineProvider(SceneObject contextView)
{
    private readonly CoroutineHost host = contextView.AddNew<CoroutineHost>();

    /// <summary>The first step runs within this call.</summary>
    public Routine StartCoroutine(IEnumerator<Wait> routine) => host.StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    public void StopAllCoroutines() => host.StopRoutines();

    /// <summary>Owns the routines, so that they end with the root of the scene.</summary>
    private sealed class CoroutineHost : Component;
}
