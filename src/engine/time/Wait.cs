using Engine.Motion;

namespace Engine.Time;

/// <summary>What a routine waits for before it goes on: some time, or a condition, whichever is first.</summary>
public readonly struct Wait
{
    public static Wait NextFrame => Seconds(0);

    /// <summary>After all updates and the layout of this frame.</summary>
    public static Wait EndOfFrame => new() { IsForEndOfFrame = true };

    internal bool IsForEndOfFrame { get; private init; }

    /// <summary>Whether its time goes by whatever the scale of the game's.</summary>
    internal bool IsRealTime { get; private init; }

    internal double Duration { get; private init; }

    internal Func<bool>? Condition { get; private init; }

    /// <summary>Seconds of game time.</summary>
    /// <param name="seconds">How many.</param>
    /// <param name="unless">Ends the wait sooner. It is asked once a frame, from the next frame on.</param>
    public static Wait Seconds(double seconds, Func<bool>? unless = null) => new() { Duration = seconds, Condition = unless };

    /// <summary>Seconds that really go by, whatever the scale of the game's time.</summary>
    /// <inheritdoc cref="Seconds"/>
    public static Wait RealSeconds(double seconds, Func<bool>? unless = null) =>
        Seconds(seconds, unless) with { IsRealTime = true };

    /// <summary>Asks once a frame, from the next frame on.</summary>
    public static Wait Until(Func<bool> condition) => Seconds(double.PositiveInfinity, unless: condition);

    public static Wait For(Animation animation) => Until(() => animation.IsOver);
}
