using Engine.Scene;

namespace Engine.Time;

/// <summary>Starts routines and resumes them in the order they were started.</summary>
public sealed class RoutineRunner
{
    private readonly Host host;
    private readonly List<Routine> routines = [];

    internal RoutineRunner(Host host) => this.host = host;

    /// <summary>Runs the first step within this call. The routine ends with its owner when that is a component.</summary>
    public Routine Start(IEnumerator<Wait> steps, object? owner = null)
    {
        var routine = new Routine(owner, steps);

        if (owner is IDestroyable { IsDestroyed: true })
        {
            routine.Stop();
            return routine;
        }

        // Listed before its first step, which may well be the end of its owner.
        routines.Add(routine);
        routine.Step(host.Clock);
        return routine;
    }

    public void StopAllOf(object owner)
    {
        for (var i = routines.Count - 1; i >= 0; i--)
        {
            if (ReferenceEquals(routines[i].Owner, owner))
            {
                routines[i].Stop();
            }
        }
    }

    internal void ResumeAfterUpdate() => Resume(isEndOfFrame: false);

    internal void ResumeAtEndOfFrame() => Resume(isEndOfFrame: true);

    private void Resume(bool isEndOfFrame)
    {
        // Routines that start meanwhile have taken their first step already.
        var count = routines.Count;

        for (var i = 0; i < count; i++)
        {
            var routine = routines[i];

            if (routine.IsRunning && routine.WaitsForEndOfFrame == isEndOfFrame && routine.IsDue(host.Clock))
            {
                routine.Step(host.Clock);
            }
        }

        routines.RemoveAll(static routine => !routine.IsRunning);
    }
}
