using Engine.Motion;

namespace Engine.Time;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, double seconds = 0, Func<bool>? condition = null)
    {
        Kind = kind;
        Duration = seconds;
        Condition = condition;
    }

    public static Wait NextFrame => default;

    /// <summary>After all updates and the layout of this frame.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    internal WaitKind Kind { get; }

    internal double Duration { get; }

    internal Func<bool>? Condition { get; }

    /// <summary>Seconds of game time.</summary>
    /// <param name="seconds">How many.</param>
    /// <param name="unless">Ends the wait sooner. It is asked once a frame, from the next frame on.</param>
    public static Wait Seconds(double seconds, Func<bool>? unless = null) => new(WaitKind.Seconds, seconds, unless);

    /// <summary>Seconds that really go by, whatever the scale of the game's time.</summary>
    /// <inheritdoc cref="Seconds"/>
    public static Wait RealSeconds(double seconds, Func<bool>? unless = null) => new(WaitKind.RealSeconds, seconds, unless);

    /// <summary>Asks once a frame, from the next frame on.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, condition: condition);

    public static Wait For(Animation animation) => Until(() => animation.IsOver);
}
