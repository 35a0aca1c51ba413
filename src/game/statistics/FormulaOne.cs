namespace Shaftwell.Statistics;

/// <summary>
/// Watches one building: it needs an upgrade when it fills up twice within a short time and stays full each time.
/// </summary>
public sealed class FormulaOne
{
    /// <summary>How long, in seconds, a building has to stay full for it to count.</summary>
    public const double TimeStillEntire = 10;

    private const int MaxTimes = 2;
    private const double TimeIntervalPartial = 60;

    private bool isEntire;
    private int times;
    private double nextEntireTime;
    private double nextPartialTime;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether the building needs an upgrade. Once so, it stays so until one is bought.</summary>
    public bool IsAlert => times >= MaxTimes && isEntire && nextEntireTime < Now;

    /// <summary>The building is full.</summary>
    /// <returns>Whether it was not before.</returns>
    public bool Entire()
    {
        if (isEntire)
        {
            return false;
        }

        isEntire = true;
        times = nextPartialTime >= Now ? times + 1 : 1;
        nextEntireTime = Now + TimeStillEntire;
        return true;
    }

    /// <summary>The building is not full.</summary>
    public void Partial()
    {
        if (IsAlert || !isEntire)
        {
            return;
        }

        isEntire = false;

        if (nextEntireTime < Now)
        {
            nextEntireTime = 0;
            nextPartialTime = Now + TimeIntervalPartial;
        }
        else
        {
            times = 0;
        }
    }

    /// <summary>An upgrade was bought; whether the building is full is for it to say.</summary>
    public void Reset()
    {
        nextEntireTime = 0;
        nextPartialTime = 0;
        times = 0;
    }
}
