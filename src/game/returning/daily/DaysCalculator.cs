using Contexts.Injection;
using Wicker.Services;

namespace Shaftwell.Returning;

/// <inheritdoc cref="IDaysCalculator"/>
public sealed class DaysCalculator : IDaysCalculator
{
    [Inject]
    public ITimeService TimeService { get; set; } = null!;

    public int Today => TimeService.NowDays;
}
