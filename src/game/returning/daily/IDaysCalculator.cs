namespace Shaftwell.Returning;

/// <summary>Counts the calendar's days.</summary>
public interface IDaysCalculator
{
    /// <summary>Days since 1970, by universal time.</summary>
    int Today { get; }
}
