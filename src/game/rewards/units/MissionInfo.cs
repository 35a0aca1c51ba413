namespace Shaftwell.Rewards;

/// <summary>The mission that pays a reward, to be named beside it.</summary>
/// <param name="Title">What it asked for, as the player reads it.</param>
/// <param name="Target">What had to be reached.</param>
public sealed record MissionInfo(string Title, double Target);
