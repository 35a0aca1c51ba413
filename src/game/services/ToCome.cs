using Wicker.Commands;

namespace Shaftwell.Services;

// What start-up names of analytics, consent and notifications before they are built. A class moves to a file of its
// own with its work.

public interface IAnalytics;

public sealed class Analytics : IAnalytics;

public interface IAPAnalyticsServiceInterface;

public sealed class IAPAnalyticsService : IAPAnalyticsServiceInterface;

public sealed class CheckBuyerCommand : IdleCommand;

public sealed class FlushIAPAnalyticsCommand : IdleCommand;

public sealed class InitEconomyAnalyticsCommand : IdleCommand;
