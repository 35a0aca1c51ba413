namespace Shaftwell.Rewards;

/// <summary>The mission that pays a reward, to be named beside it.</summary>
/// <param name="LocalizationKey">The text key of the mission's title.</param>
/// <param name="Target">What had to be reached.</param>
public sealed record MissionInfo(string LocalizationKey, double Target);
