using Engine.Events;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>
/// Something that goes on for a while: it waits, lasts one round or several, and calls back exactly once when it is
/// over. It runs by itself from its creation on, and stops silently with its destroyed target.
/// </summary>
public abstract class Animation
{
    public const int Endless = int.MaxValue;

    protected const double Tolerance = Engine.Time.Clock.Tolerance;

    private Event? finished;
    private bool hasStarted;

    protected Animation(IDestroyable? target) => Target = target;

    /// <summary>What it moves, or whoever started it.</summary>
    public IDestroyable? Target { get; }

    /// <summary>Seconds of one round at speed 1.</summary>
    public double Duration { get; set; } = 1;

    public int Rounds { get; set; } = 1;

    /// <summary>How fast its own time goes; may change while it runs.</summary>
    public float Speed { get; set; } = 1;

    public AnimationClock Clock { get; set; }

    public bool IsPaused { get; set; }

    /// <summary>Finished or stopped.</summary>
    public bool IsOver { get; private set; }

    public bool IsPlaying => !IsOver && !IsPaused;

    /// <summary>Its own seconds since the present round began; below 0 while it waits.</summary>
    public double Time { get; private set; }

    /// <summary>How many rounds are done.</summary>
    public int Round { get; private set; }

    internal long StartFrame { get; set; }

    internal double Delay { get; private set; }

    internal double WholeDuration => Delay + Rounds * Duration;

    internal bool IsTargetGone => Target is { IsDestroyed: true };

    /// <summary>How much of the present round is done, from 0 to 1.</summary>
    protected float Share => Duration > 0 ? (float)(Time / Duration) : 1;

    /// <summary>Ends it where it stands, without calling back.</summary>
    public void Stop()
    {
        if (!IsOver)
        {
            IsOver = true;
            Ended();
        }
    }

    /// <summary>Takes it to its end at once, which calls back as usual. An endless one just stops.</summary>
    public void Complete()
    {
        if (Rounds == Endless)
        {
            Stop();
        }
        else
        {
            Advance((Rounds - Round) * Duration - Time + Tolerance);
        }
    }

    internal void AddDelay(double seconds)
    {
        Delay += seconds;
        Time -= seconds;
    }

    internal void AddFinished(Action call) => (finished ??= new Event()).Add(call);

    /// <summary>Lets its own time go on.</summary>
    internal void Advance(double seconds)
    {
        if (IsOver)
        {
            return;
        }

        Time += seconds;

        if (Time < 0)
        {
            return;
        }

        StartOnce();

        while (!IsOver && Time >= Duration - Tolerance && (Duration > 0 || Rounds != Endless))
        {
            FinishRound();
        }

        if (!IsOver)
        {
            Show();
        }
    }

    /// <summary>Makes it ready to run from its beginning once more.</summary>
    internal virtual void Rewind()
    {
        IsOver = false;
        Round = 0;
        Time = -Delay;
        hasStarted = false;
    }

    /// <summary>Shows a moment that lies a little ahead, without getting there.</summary>
    internal virtual void Foresee(double seconds)
    {
    }

    /// <summary>Runs when the delay is over.</summary>
    protected virtual void Started()
    {
    }

    /// <summary>Shows the state of this moment.</summary>
    protected abstract void Show();

    /// <summary>Runs when the end of a round has been shown and another one follows.</summary>
    protected virtual void RoundEnded()
    {
    }

    /// <summary>Runs once when it is over for whatever reason.</summary>
    protected virtual void Ended()
    {
    }

    /// <summary>Goes to a second of the present round; nothing that lies between is called.</summary>
    protected void SetTime(double second)
    {
        Time = Math.Clamp(second, 0, Duration);
        StartOnce();
    }

    private void StartOnce()
    {
        if (!hasStarted)
        {
            hasStarted = true;
            Started();
        }
    }

    private void FinishRound()
    {
        var rest = Math.Max(0, Time - Duration);
        Time = Duration;
        Show();

        if (IsOver)
        {
            return;
        }

        if (Round + 1 == Rounds)
        {
            IsOver = true;
            Ended();
            finished?.Raise();
            return;
        }

        RoundEnded();
        Round++;
        Time = rest;
    }
}
