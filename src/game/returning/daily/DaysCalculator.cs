using Wicker.Services;

namespace Shaftwell.Returning;

/// <inheritdoc cref="IDaysCalculator"/>
public sealed class DaysCalculator(ITimeService timeService) : IDaysCalculator
{
    public int Today => timeService.NowDays;
}
