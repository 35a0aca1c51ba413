using Engine.Log;

namespace Engine.Time;

/// <summary>The handle of something that goes on over many frames.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> steps;
    private bool isStepping;
    private long waitsSinceFrame;
    private double due;

    internal Routine(object? owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    public bool IsRunning { get; private set; } = true;

    internal object? Owner { get; }

    internal bool WaitsForEndOfFrame => steps.Current.IsForEndOfFrame;

    /// <summary>Ends the routine, also from within itself. A finished one stays finished.</summary>
    public void Stop()
    {
        if (!IsRunning)
        {
            return;
        }

        IsRunning = false;

        if (!isStepping)
        {
            steps.Dispose();
        }
    }

    internal bool IsDue(Clock clock) =>
        WaitsForEndOfFrame
        || (clock.Frame > waitsSinceFrame && (ConditionHolds() || TimeOf(clock) >= due - Clock.Tolerance));

    internal void Step(Clock clock)
    {
        isStepping = true;

        try
        {
            IsRunning = steps.MoveNext() && IsRunning;
        }
        catch (Exception exception)
        {
            IsRunning = false;
            Journal.Error($"A routine of {Owner?.GetType().Name ?? "nobody"} failed", exception);
        }

        isStepping = false;

        if (!IsRunning)
        {
            steps.Dispose();
            return;
        }

        waitsSinceFrame = clock.Frame;
        due = steps.Current.Duration + TimeOf(clock);
    }

    private double TimeOf(Clock clock) => steps.Current.IsRealTime ? clock.RealTime : clock.Time;

    private bool ConditionHolds()
    {
        try
        {
            return steps.Current.Condition?.Invoke() == true;
        }
        catch (Exception exception)
        {
            Stop();
            Journal.Error($"A condition of {Owner?.GetType().Name ?? "nobody"} failed", exception);
            return false;
        }
    }
}
