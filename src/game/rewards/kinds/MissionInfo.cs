namespace Shaftwell.Rewards;

/// <summary>The mission that pays a reward, to be named beside it.</summary>
/// <param name="Title">What it asked for, as the player reads it.</param>
/// <param name="Target">What had to be reached.</param>
/// <param name="Place">What the player has tapped for it in a window; nothing if that was on the screen itself.</param>
public sealed record MissionInfo(string Title, double Target, SceneObject? Place = null);
