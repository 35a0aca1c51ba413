namespace Shaftwell.Rewards;

/// <summary>What the event log says of a grant: a <see cref="RewardCategory"/> as a rule, and a detail.</summary>
public sealed record AnalyticInfo(object? Category, object? SubCategory);
