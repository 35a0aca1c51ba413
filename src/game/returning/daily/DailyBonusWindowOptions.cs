using Shaftwell.Ui;

namespace Shaftwell.Returning;

/// <summary>How the window of the daily bonus finds today's present.</summary>
public sealed class DailyBonusWindowOptions : WindowOptions
{
    /// <summary>Who asks for it sees his day at once, not the way there.</summary>
    public static readonly DailyBonusWindowOptions Today = new() { Delay = 0, Duration = 0 };

    /// <summary>The place in the row where it begins, or the last one.</summary>
    public int? FromPosition { get; init; }

    /// <summary>Seconds until it moves.</summary>
    public double Delay { get; init; } = 0.75;

    /// <summary>Seconds that it takes to the day.</summary>
    public double Duration { get; init; } = 2;

    /// <summary>Whether the player may look at the other days.</summary>
    public bool AllowScroll { get; init; } = true;
}
