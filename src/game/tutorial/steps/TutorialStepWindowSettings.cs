namespace Shaftwell.Tutorial;

/// <summary>Which windows may open from the begin of a step on; what a lesson refuses comes after it.</summary>
/// <param name="BlockedWindowIds">The windows it speaks of; none means all windows.</param>
/// <param name="BlockSelectedWindows">Whether these are blocked, or all others.</param>
public sealed record TutorialStepWindowSettings(IReadOnlyList<Type>? BlockedWindowIds, bool BlockSelectedWindows);
