using Engine.Log;
using Engine.Time;

namespace Engine.Scene;

/// <summary>
/// A behaviour of a scene object. Its values are set first, then it is injected, then it wakes; it starts before its
/// first update. Per-frame calls come through <see cref="IUpdate"/> and its neighbours.
/// </summary>
public abstract class Component : IDestroyable
{
    /// <summary>The object that this component is part of.</summary>
    public SceneObject SceneObject { get; internal set; } = null!;

    /// <summary>Its own switch; see <see cref="IsRunning"/> for whether it works just now.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            UpdateRunning();
        }
    } = true;

    /// <summary>Awake, enabled, and on an object that is active with all its parents.</summary>
    public bool IsRunning { get; private set; }

    public bool IsDestroyed { get; private set; }

    internal bool IsAwake { get; private set; }

    internal bool IsInjected { get; set; }

    internal bool HasStarted { get; private set; }

    /// <summary>Removes this component from its object at the end of the frame; it counts as missing from now on.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }

        SceneObject.Scene?.Bury(this);
        MarkDestroyed();
        SceneObject.Detach(this);
    }

    /// <summary>Starts a routine that ends with this component or when its object is switched off.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Host.Current.Routines.Start(steps, this);

    public void StopRoutines() => Host.Current.Routines.StopAllOf(this);

    /// <summary>Runs once, when the object joins the scene or is first switched on.</summary>
    protected virtual void Wake()
    {
    }

    /// <summary>Runs once, before the first update.</summary>
    protected virtual void Start()
    {
    }

    protected virtual void SwitchedOn()
    {
    }

    protected virtual void SwitchedOff()
    {
    }

    /// <summary>Runs at the end of the frame in which this was destroyed, if it ever woke.</summary>
    protected virtual void Destroyed()
    {
    }

    internal void RunWake()
    {
        IsAwake = true;
        Guard(static component => component.Wake(), "wake");
        UpdateRunning();
    }

    internal void RunStart()
    {
        HasStarted = true;
        Guard(static component => component.Start(), "start");
    }

    internal void RunDestroyed()
    {
        if (IsAwake)
        {
            Guard(static component => component.Destroyed(), "be destroyed");
        }
    }

    internal void UpdateRunning()
    {
        var running = IsAwake && Enabled && !IsDestroyed && SceneObject.IsActive;

        if (running == IsRunning)
        {
            return;
        }

        IsRunning = running;

        if (running)
        {
            Guard(static component => component.SwitchedOn(), "be switched on");
            SceneObject.Scene?.ExpectStart(this);
        }
        else
        {
            Guard(static component => component.SwitchedOff(), "be switched off");
        }
    }

    internal void MarkDestroyed()
    {
        IsDestroyed = true;

        if (IsAwake)
        {
            StopRoutines();
            UpdateRunning();
        }
    }

    /// <summary>Calls it, or somebody about it. A failure is reported with its name and ends only that call.</summary>
    /// <param name="called">Who is called.</param>
    /// <param name="argument">What the call needs.</param>
    /// <param name="call">The call.</param>
    /// <param name="name">What the component is to do; if it is just to answer, its kind says how.</param>
    internal void Guard<T, TArgument>(T called, TArgument argument, Action<T, TArgument> call, string? name = null)
    {
        try
        {
            call(called, argument);
        }
        catch (Exception exception)
        {
            name ??= $"answer as {typeof(T).Name}";
            Journal.Error($"{GetType().Name} on \"{SceneObject.Path}\" failed to {name}", exception);
        }
    }

    private void Guard(Action<Component> call, string name) =>
        Guard(this, call, static (component, call) => call(component), name);
}
